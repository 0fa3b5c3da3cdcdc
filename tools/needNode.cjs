/* Loaded before each command by whatever Node the machine has, so it is written as the oldest can read it. */
const version = process.versions.node;
if (parseInt(version, 10) < 18) {
  console.error('Node ' + version + ' is too old: install Node 20 or newer, then try again.');
  process.exit(1);
}
