/* A build in a process of its own, for whoever has other things to do meanwhile: `build` waits for its work. */
import { build } from './setUp.mjs';

const [platform = 'web', into = platform] = process.argv.slice(2);
build(platform, { into });
