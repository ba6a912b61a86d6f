/*
 * Builds the complete HTML page on which a payment is approved, declined or broken off, with its
 * styles and script inline. The server fills in the texts, the amount and the reference; from then
 * on the script talks to the payment's status path and sends messages to the app around it. A
 * click and the regular look at the status both lead to the same ending, so the page closes in the
 * same way whoever decided.
 */
import { settings } from '../../src/platform/settings.ts';
import type { Payment } from './payments.ts';

/**
 * Both languages need the same keys. The three in capitals are also the status values, by which
 * the script picks the closing text.
 */
const words = {
  en: {
    title: 'Payment',
    booking: 'Booking',
    pay: 'Pay',
    decline: 'Decline',
    leave: 'Break off',
    back: 'Back to the app',
    APPROVED: 'Paid. Have a good flight!',
    DECLINED: 'The bank has declined. Nothing was paid.',
    CANCELLED: 'Nothing was paid.',
  },
  fr: {
    title: 'Paiement',
    booking: 'Réservation',
    pay: 'Payer',
    decline: 'Refuser',
    leave: 'Abandonner',
    back: 'Retour à l’application',
    APPROVED: 'Payé. Bon vol !',
    DECLINED: 'La banque a refusé. Rien n’a été payé.',
    CANCELLED: 'Rien n’a été payé.',
  },
};

/**
 * The page plays the traveller's bank. It tells the app when it mustn't be left, and when the payment has ended,
 * whoever ended it: a button here, or a test from outside.
 */
export function paymentPage({ reference, amount, booking, language }: Payment): string {
  const text = words[language];
  // The amount is written the reader's way, in the booking's currency.
  const money = new Intl.NumberFormat(language, { style: 'currency', currency: booking.currency }).format(amount);
  // The script looks at the status at once and then every 500 ms, and a failed look is simply
  // followed by the next. A click disables the buttons and sends `hideBack`, so that the traveller
  // stays until the answer is there; a failed request enables them again and sends `showBack`.
  // Since a click and a look can both bring the end, `end` stops the timer and acts only while the
  // choice is still visible, which keeps the app from being told twice. `tell` reaches a React
  // Native web view if there is one, otherwise the parent window.
  return `<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${text.title}</title>
<style>
body{margin:0;padding:24px 16px;background:#F8F8F8;color:#111;font:16px/1.4 Inter,system-ui,sans-serif;text-align:center}
main{max-width:360px;margin:auto;padding:28px 20px;background:#fff;border-radius:6px;box-shadow:0 2px 8px #0002}
h1{margin:4px 0 28px;font-size:32px;color:#002B5C}p{margin:0;color:#555}
button{display:block;width:100%;margin-top:12px;padding:14px;border:0;border-radius:30px;background:none;color:#0054A6;font:inherit;font-weight:600}
button.main{color:#fff;background:linear-gradient(110deg,#6BA5E7,#2D71BA 25%,#004A94 65%)}
button:disabled{opacity:.5}[hidden]{display:none}
</style>
<main><p>${text.booking} ${booking.reference}</p><h1>${money}</h1>
<div id="choice"><button class="main" value="APPROVED">${text.pay}</button>
<button value="DECLINED">${text.decline}</button><button value="CANCELLED">${text.leave}</button></div>
<div id="end" hidden><p id="outcome" role="status"></p><button class="main">${text.back}</button></div></main>
<script>
const outcomes = ${JSON.stringify({ APPROVED: text.APPROVED, DECLINED: text.DECLINED, CANCELLED: text.CANCELLED })};
const tell = (message) => window.ReactNativeWebView
  ? window.ReactNativeWebView.postMessage(message)
  : parent.postMessage(message, '*');
const tellEnd = () => tell(${JSON.stringify(settings.peers.paymentLastMessage)});
const call = async (status) => (await fetch('/payment/${reference}/status', status && { method: 'POST', body: status })).text();
const end = (status) => {
  clearInterval(watch);
  if (!choice.hidden) {
    outcome.textContent = outcomes[status];
    choice.hidden = true;
    document.getElementById('end').hidden = false;
    tell('showBack');
    tellEnd();
  }
};
const choice = document.getElementById('choice');
const outcome = document.getElementById('outcome');
const look = () => call().then((status) => { if (status !== 'PENDING') end(status); }, () => {});
const watch = setInterval(look, 500);
look();
document.querySelector('#end button').onclick = tellEnd;
choice.onclick = ({ target }) => {
  if (!target.value) return;
  const enable = (enabled) => {
    for (const button of choice.children) button.disabled = !enabled;
    tell(enabled ? 'showBack' : 'hideBack');
  };
  enable(false);
  // Without an answer the traveller can try again, or leave
  call(target.value).then(end, () => enable(true));
};
</script></html>`;
}
