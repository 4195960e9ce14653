import AsyncStorage from '@react-native-async-storage/async-storage';
import { localStorageKeys } from '@/foundation/storage/keys';
import { removeStoredValues } from '@/foundation/storage/removers';

/** Leaves the phone as after a fresh install. */
export async function wipeStorage() {
  await removeStoredValues(Object.values(localStorageKeys));
  await AsyncStorage.clear();
}
