import { developmentRecorder } from './sessionRecorder';

export const sessionRecording = developmentRecorder;
