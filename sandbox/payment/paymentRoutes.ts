/*
 * Serves the payment page and its status, finding the payment by its reference and answering 404
 * if there is none. `airline` is a function, so each request asks for the current airline.
 */
import { Hono } from 'hono';
import type { Airline } from '../Airline.ts';
import { oneOf } from '../desk/shapes.ts';
import { paymentPage } from './paymentPage.ts';
import { decide, paymentOf } from './payments.ts';

/** The payment's page and what stands behind its buttons */
export const paymentRoutes = (airline: () => Airline) =>
  new Hono()
    .get('/:reference', (c) => {
      const payment = paymentOf(airline(), c.req.param('reference'));
      return payment ? c.html(paymentPage(payment)) : c.notFound();
    })
    .on(['GET', 'POST'], '/:reference/status', async (c) => {
      const payment = paymentOf(airline(), c.req.param('reference'));
      if (!payment) return c.notFound();
      if (c.req.method === 'POST') {
        decide(airline(), payment, oneOf('APPROVED', 'DECLINED', 'CANCELLED')(await c.req.text(), 'status'));
      }
      // The status that holds may differ from the one posted: an approval of an amount no longer
      // owed comes back as DECLINED.
      return c.text(payment.status);
    });
