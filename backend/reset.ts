/*
 * Deletes the files that `dataFiles` names for the configured data file, passing over absent ones,
 * then the whole upload folder.
 */
import { rmSync } from 'node:fs';
import { dataFiles } from './backend.ts';
import { settings } from './settings.ts';
import { uploadFolder } from './uploads/fileStore.ts';

for (const file of dataFiles(settings.dataFile)) rmSync(file, { force: true });
rmSync(uploadFolder(settings.dataFile), { recursive: true });
console.log('The data is gone; the next start begins with the sample data.');
