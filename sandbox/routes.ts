/*
 * Puts together the whole HTTP application: steering, payments, the airline's services, files and
 * pages, and lastly the browser app or a substitute for it. Hono tries handlers in the order they
 * are registered, so particular paths stand before the wildcards that would also match them. The
 * handlers ask `steering` for the airline on each request instead of keeping one.
 */
import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { settings } from '../src/platform/settings.ts';
import { spokenLanguage } from '../src/texts/appLanguages.ts';
import { barcode } from './checkin/barcode.ts';
import { htmlPage } from './content/htmlPage.ts';
import { listedPage } from './content/pages.ts';
import { sitePage } from './content/sitePages.ts';
import { answerRequest } from './desk/desk.ts';
import { paymentRoutes } from './payment/paymentRoutes.ts';
import type { Steering } from './steering/steering.ts';
import { steeringRoutes } from './steering/steeringRoutes.ts';

/**
 * Resolved from this module, so the folder from which the sandbox is started doesn't matter.
 */
const files = fileURLToPath(new URL('./content/files', import.meta.url));

/** Everything under one address: the airline's services, its pictures and pages, and the app made for browsers. */
export function createRoutes(steering: Steering, appFolder: string) {
  const routes = new Hono<{ Bindings: HttpBindings }>();
  routes.use(
    cors({
      origin: '*',
      allowMethods: ['GET', 'POST', 'DELETE'],
      allowHeaders: [
        'Accept-Language',
        'Api-Key',
        'Content-Type',
        'X-Conversation-Token',
        'X-Currency',
        'X-Key',
        'x-loyalty-token',
      ],
      exposeHeaders: ['x-conversation-token', 'x-loyalty-token'],
    }),
  );

  routes.route('/sandbox', steeringRoutes(steering));
  routes.route('/payment', paymentRoutes(steering.airline));

  // The last argument lets the desk break the connection, so that the app gets no answer at all.
  const call = (c: Context<{ Bindings: HttpBindings }>) =>
    answerRequest(steering.airline(), c.req.raw, () => c.env.incoming.socket.destroy());
  // A picture: the desk answers texts
  routes.get('/pax-gateway/ticket/barcode/AZTEC/:data/', barcode);
  // `/l` here matches only that exact path; numbered links have their own route below.
  for (const path of ['/pax-gateway/*', '/web/api/*', '/api/*', '/API/*', '/l']) routes.all(path, call);

  // Links are counted from 1, so `/l/1` is the first in the list. A 0, a number too high or a word
  // finds nothing and gives 404.
  routes.get('/l/:number', (c) => {
    const link = steering.airline().links[Number(c.req.param('number')) - 1];
    return link ? c.redirect(link) : c.notFound();
  });
  routes.get(
    '/web/files/*',
    serveStatic({ root: files, rewriteRequestPath: (path) => path.replace('/web/files', '') }),
  );
  // The site's own pages go first, and listed ones step in where `sitePage` has none.
  routes.get('/web/pages/:language/:page', (c) => {
    const { language, page } = c.req.param();
    const html = sitePage(language, page) ?? listedPage(spokenLanguage(language), page);
    return html ? c.html(html) : c.notFound();
  });
  // The airline's site names its pages in the reader's language; the app knows a single one by its address
  routes.get('/:language/content/:page', (c) => {
    // The page's name isn't looked at: each one under this path leads to the privacy policy.
    const html = listedPage(spokenLanguage(c.req.param('language')), 'privacyPolicy');
    return html ? c.html(html) : c.notFound();
  });

  // A shared link opens the app where there is one
  if (existsSync(appFolder)) {
    routes.use(serveStatic({ root: appFolder }));
    // Whatever nothing else has answered gets `index.html`, so the app can open on a deep link. It
    // has to stay last, or it would hide later GET routes.
    routes.get('*', serveStatic({ root: appFolder, path: 'index.html' }));
  } else {
    const words = 'Open this link on a phone that has the Quilvara app.';
    // Without a built app, a shared booking link still gets a page, and the root leads to the
    // steering.
    routes.get(settings.peers.bookingEntryPath, (c) => c.html(htmlPage('en', 'Book this flight', words)));
    routes.get('/', (c) => c.redirect('/sandbox'));
  }
  return routes;
}
