import { act } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

export const pressBackKey = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
