/*
 * Runs the crawl or the photographs from the command line. The first word chooses between them,
 * and the others name visits. Names become situations and visits before the browser starts, so an
 * unknown situation ends the run with nothing to close.
 */
import { parseArgs } from 'node:util';
import { launchBrowser } from '../browser.ts';
import { findVisits, pageVisits, type PageVisit } from '../visit.ts';
import { crawl, lineOf } from './crawl.ts';
import { photograph } from './photograph.ts';
import { hurriedSituations, loading, situations } from './situations.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    in: { type: 'string' },
    as: { type: 'string' },
    size: { type: 'string', default: '390x844' },
    lang: { type: 'string' },
    whole: { type: 'boolean', default: false },
    tap: { type: 'string', multiple: true, default: [] },
  },
});
const [command, ...names] = positionals;

/**
 * "loading" is known only to "look", and the hurried situations only to the crawl.
 */
const known = [...situations, ...(command === 'look' ? [loading] : hurriedSituations)];

function situationOf(name: string) {
  const situation = known.find((each) => each.name === name);
  if (!situation) throw new Error(`No situation "${name}": choose of ${known.map((each) => each.name).join(', ')}`);
  return situation;
}

/** "car_detail?car_uuid=1" is that page with these parameters in place of its own. */
function visitsOf(name: string): PageVisit[] {
  // Parameters keep only the first visit found. "car_detail?" has an empty query, not an undefined
  // one, so it opens with no parameters.
  const [pattern, query] = name.split('?');
  const visits = findVisits(pattern);
  return query === undefined ? visits : [{ ...visits[0], params: Object.fromEntries(new URLSearchParams(query)) }];
}

/**
 * Stays undefined without "--in": "look" then takes "data" alone, the crawl all it knows.
 */
const chosen = values.in?.split(',').map(situationOf);
const visits = (names.length > 0 ? names.flatMap(visitsOf) : pageVisits).map((visit) => ({
  ...visit,
  as: values.as ?? visit.as,
}));

const browser = await launchBrowser();
try {
  if (command === 'look') {
    const [width, height] = values.size.split('x').map(Number);
    const options = { width, height, lang: values.lang, isWhole: values.whole, taps: values.tap };
    const sheets = await photograph(browser, chosen ?? [situationOf('data')], visits, options);
    for (const { file, names: shown } of sheets) console.log(`${file}  ${shown.join(' ')}`);
  } else {
    const findings = await crawl(browser, chosen ?? known, visits, { tell: (finding) => console.log(lineOf(finding)) });
    console.log(`${visits.length} visits in ${(chosen ?? known).length} situations: ${findings.length} findings`);
    // Setting the code, rather than exiting here, lets the browser close first.
    process.exitCode = findings.length > 0 ? 1 : 0;
  }
} finally {
  await browser.close();
}
