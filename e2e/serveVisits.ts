/* A backend with sample data for a test that runs in another process. It is asked for a page, and says how to visit it. */
import { startForgetfulServer } from './forgetfulServer.ts';
import { arrivalOf, pageVisits } from './visit.ts';

const server = await startForgetfulServer();

/** Goes back to the sample data, and answers the page's visit of that number; null after its last. */
async function prepare(slug: string, place: number) {
  const visit = pageVisits.filter((each) => each.slug === slug)[place];
  if (!visit) return null;
  const login = await server.reset(visit.as);
  return { ...(await arrivalOf(visit, server)), label: visit.label, stored: { ...login, 'app:rootUrl': server.url } };
}

process.on('message', ({ slug, place }: { slug: string; place: number }) =>
  prepare(slug, place).then(
    (visit) => process.send!({ visit }),
    (error) => process.send!({ error: String(error) }),
  ),
);
process.on('disconnect', () => void server.close());
process.send!({ url: server.url });
