/*
 * Installs the packages, then runs the backend's reset script.
 */
import { install, run } from './setUp.mjs';

await install();
run('node', ['backend/reset.ts']);
