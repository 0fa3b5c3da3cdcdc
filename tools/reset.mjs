import { install, run } from './setUp.mjs';

install();
run('node', ['backend/reset.ts']);
