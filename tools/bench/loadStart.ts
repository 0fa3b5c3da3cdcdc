import type { Bench, Build } from './openBench.ts';

export interface Loaded {
  /** The code that came over the network, compressed, and how much of it there is. */
  transferred: number;
  code: number;
  /** How much of it ran. */
  evaluated: number;
}

const KIB = 1024;

/** What the browser loads and runs until the first car is shown. */
export async function loadStart(bench: Bench, build: Build): Promise<Loaded> {
  const user = await bench.newUser();
  const page = await user.newPage();
  const session = await user.newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.startPreciseCoverage', { callCount: true, detailed: true });
  await page.goto(bench.urlOf(build));
  await page.getByText(/最低/).first().waitFor();
  const { result: scripts } = await session.send('Profiler.takePreciseCoverage');
  const sizes = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map((entry) => entry as PerformanceResourceTiming)
      .filter(({ name }) => name.endsWith('.js'))
      .map(({ encodedBodySize, decodedBodySize }) => [encodedBodySize, decodedBodySize]),
  );
  await user.close();
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0) / KIB;
  return {
    transferred: sum(sizes.map(([encoded]) => encoded)),
    code: sum(sizes.map(([, decoded]) => decoded)),
    evaluated: sum(scripts.filter(({ url }) => url.endsWith('.js')).map(({ functions }) => runBytes(functions))),
  };
}

interface Range {
  startOffset: number;
  endOffset: number;
  count: number;
}

/** The bytes of a script that ran: the innermost range around a place tells whether that place did. */
function runBytes(functions: { ranges: Range[] }[]): number {
  const ranges = functions
    .flatMap((each) => each.ranges)
    .sort((one, other) => one.startOffset - other.startOffset || other.endOffset - one.endOffset);
  let bytes = 0;
  let place = 0;
  const open: Range[] = [];
  const moveTo = (offset: number) => {
    if (open.at(-1)?.count) bytes += Math.max(0, offset - place);
    place = Math.max(place, offset);
  };
  for (const range of ranges) {
    while (open.length > 0 && open.at(-1)!.endOffset <= range.startOffset) {
      moveTo(open.at(-1)!.endOffset);
      open.pop();
    }
    moveTo(range.startOffset);
    open.push(range);
  }
  while (open.length > 0) {
    moveTo(open.at(-1)!.endOffset);
    open.pop();
  }
  return bytes;
}
