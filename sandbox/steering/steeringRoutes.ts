/*
 * Lets other processes and the steering page work the switches by HTTP. A post's body is parsed,
 * checked by its shape and handed to the steering; what that throws becomes an answer with status
 * 400. The routes keep no state, so a change made here shows at once to code that holds the same
 * steering.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { callNames } from '../desk/allCalls.ts';
import { Refusal } from '../desk/Refusal.ts';
import { amount, flag, oneOf, openRecord, optional, record, type Shape, text } from '../desk/shapes.ts';
import type { Steering } from './steering.ts';
import { steeringPage } from './steeringPage.ts';

const moment: Shape<string | number> = (value, field) => (typeof value === 'number' ? value : text(value, field));
const anything: Shape<unknown> = (value) => value;
/**
 * Names no fields and so lets any through; for content, the steering itself compares them with
 * what the airline holds.
 */
const anyRecord = openRecord({});
const texts: Shape<Record<string, string>> = (value, field) =>
  Object.fromEntries(
    Object.entries(anyRecord(value, field)).map(([name, one]) => [name, text(one, `${field}.${name}`)]),
  );

const start = record({ world: optional(oneOf('quilvara', 'plain')), now: optional(moment) });
const clock = record({ now: optional(moment), add: optional(amount), run: optional(flag) });
const plan = record({
  call: oneOf(...callNames),
  match: optional(text),
  times: optional(amount),
  delay: optional(amount),
  status: optional(amount),
  headers: optional(texts),
  body: anything,
  patch: anything,
  cut: optional(oneOf('before', 'after')),
});
const payment = record({ status: oneOf('APPROVED', 'DECLINED', 'CANCELLED') });
const paper = record({
  booking: text,
  passenger: text,
  code: oneOf('PASSPORT', 'VISA', 'NATIONAL_ID'),
  change: optional(texts),
});
const message = record({
  data: texts,
  notification: optional(record({ title: optional(text), body: optional(text) })),
});

/** The same switches over HTTP, for whoever runs in a process of its own */
export function steeringRoutes(steering: Steering): Hono {
  const routes = new Hono();
  const posts: Record<string, (body: unknown) => unknown> = {
    reset: (body) => steering.reset(start(body, 'body')),
    clock: (body) => steering.clock(clock(body, 'body')),
    next: (body) => steering.next(plan(body, 'body')),
    content: (body) => steering.content(anyRecord(body, 'body')),
    pay: (body) => steering.pay(payment(body, 'body').status),
    // An empty record takes the document away, as the page's button does with {}; Object() lets a
    // body of null count as empty too.
    paper: (body) => steering.paper(Object.keys(Object(body)).length ? paper(body, 'body') : undefined),
    push: (body) => steering.push(message(body, 'body')),
  };

  for (const [name, steer] of Object.entries(posts)) {
    routes.post(`/${name}`, async (c) => {
      const sent = await c.req.text();
      // A post without a body counts as {}, and a switch that returns nothing answers {}. Broken
      // JSON throws here and ends in onError.
      return c.json(steer(sent ? JSON.parse(sent) : {}) ?? {});
    });
  }
  routes.get('/', (c) => c.html(steeringPage));
  routes.get('/state', (c) => c.json(steering.state()));
  routes.get('/log', (c) => c.json(steering.log()));
  routes.delete('/log', (c) => {
    steering.clearLog();
    return c.json({});
  });
  routes.get('/push', (c) =>
    streamSSE(c, async (stream) => {
      const stop = steering.listen((one) => void stream.writeSSE({ data: JSON.stringify(one) }));
      // The stream closes when this function returns, so it waits until the browser leaves and
      // only then takes the listener out.
      await new Promise<void>((closed) => stream.onAbort(closed));
      stop();
    }),
  );
  // Paying with no page open, for example, answers 400 with the hint "No payment page is open",
  // which the steering page shows.
  routes.onError((failure, c) => c.json(failure instanceof Refusal ? failure.answer : { hint: failure.message }, 400));
  return routes;
}
