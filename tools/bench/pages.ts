/*
 * Compares how much code the start loads and runs in the whole app with the same figures for the
 * five tabs alone. Both lines come from the same loads, one set for each build.
 */
import { median, ratioLine } from './figure.ts';
import { inRounds } from './inRounds.ts';
import { loadStart, type Loaded } from './loadStart.ts';
import { openBench, type Build } from './openBench.ts';

const ROUNDS = 3;

/** The start of the whole app, against that of a build that has no pages but the five tabs. */
export async function measurePages(): Promise<string[]> {
  const bench = await openBench();
  const load = async (build: Build) => {
    const rounds = await inRounds(ROUNDS, () => loadStart(bench, build));
    // The median is taken for each part by itself, so `code` and `evaluated` may stem from
    // different rounds.
    return (part: keyof Loaded) => median(rounds.map((loaded) => loaded[part]));
  };
  const [app, tabsOnly] = [await load('web'), await load('bench/tabsOnly')];
  await bench.close();
  const line = (name: string, part: keyof Loaded) =>
    ratioLine({
      name,
      measured: app(part),
      against: tabsOnly(part),
      caption: 'with the five tabs alone',
      unit: 'KiB',
      goal: 1.05,
    });
  return [line('Pages, code that the start loads', 'code'), line('Pages, code that the start runs', 'evaluated')];
}
