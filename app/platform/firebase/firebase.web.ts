import { developmentFirebase } from './firebaseServices';

export const firebase = developmentFirebase;
