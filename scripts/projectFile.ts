import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';

function findRoot(folder: string): string {
  if (existsSync(join(folder, '.env.example'))) return folder;
  if (dirname(folder) === folder) throw new Error('Run this inside the project.');
  return findRoot(dirname(folder));
}

/** A path from the project's root. Gradle and CocoaPods run our scripts in `android/` and `ios/`. */
export const projectFile = (path: string) => join(findRoot(process.cwd()), path);
