/** The same switches for people: they post what stands on them, and show what came of it. */
export const steeringPage = `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>The stand-in airline</title>
<style>
body{margin:0;padding:20px;background:#F8F8F8;color:#111;font:14px/1.45 Inter,system-ui,sans-serif}
main{display:grid;gap:12px;grid-template-columns:repeat(auto-fit,minmax(300px,1fr));max-width:1200px}
section{padding:14px;background:#fff;border-radius:6px;box-shadow:0 1px 4px #0002}
h1{font-size:20px;color:#002B5C;margin:0 0 14px}h2{font-size:14px;margin:0 0 8px;color:#002B5C}
button{margin:0 4px 6px 0;padding:6px 12px;border:1px solid #004A94;border-radius:20px;background:#fff;color:#004A94;font:inherit}
select,input{margin:0 4px 6px 0;padding:6px;border:1px solid #ccc;border-radius:4px;font:inherit}
table{border-collapse:collapse;width:100%}td{padding:3px 8px 3px 0;border-top:1px solid #eee;vertical-align:top;overflow-wrap:anywhere}
td:nth-child(-n+2){white-space:nowrap}.wide{grid-column:1/-1}#told{min-height:1.4em;color:#0054A6}
</style>
<h1>The stand-in airline</h1><p id="told" role="status"></p>
<main>
<section><h2>World and clock</h2>
<button data-do="reset" data-body="{}">Start again</button>
<button data-do="reset" data-body='{"world":"plain"}'>Start again, plain</button><br>
<button data-do="clock" data-body='{"add":3600}'>An hour later</button>
<button data-do="clock" data-body='{"add":86400}'>A day later</button></section>
<section><h2>Payment page</h2>
<button data-do="pay" data-body='{"status":"APPROVED"}'>Pay</button>
<button data-do="pay" data-body='{"status":"DECLINED"}'>Decline</button>
<button data-do="pay" data-body='{"status":"CANCELLED"}'>Break off</button></section>
<section><h2>At the app's next start</h2>
<button data-do="content" data-body='{"version":{"status":"SHOULD_UPDATE"}}'>Offer an update</button>
<button data-do="content" data-body='{"version":{"status":"MUST_UPDATE"}}'>Force it</button>
<button data-do="content" data-body='{"version":{"status":"OK"}}'>No update</button><br>
<button data-do="content" data-body='{"maintenance":{"status":true,"content":{"label":["We are back at 6 pm."]}}}'>Maintenance</button>
<button data-do="content" data-body='{"maintenance":{"status":false}}'>None</button><br>
<button data-do="content" data-body='{"announcement":{"status":true,"content":{"label":["Strike in France on Friday."]}}}'>Announcement</button>
<button data-do="content" data-body='{"announcement":{"status":false}}'>None</button><br>
<button data-do="content" data-body='{"checkinAvailable":false,"manageAvailable":false}'>Close check-in and managing</button>
<button data-do="content" data-body='{"checkinAvailable":true,"manageAvailable":true}'>Open them</button></section>
<section><h2>Document under the camera</h2>
<form id="paper"><select name="passenger"></select><select name="code"><option>PASSPORT<option>VISA<option>NATIONAL_ID</select>
<button>Lay it there</button></form><button data-do="paper" data-body="{}">Take it away</button></section>
<section><h2>Push message</h2>
<button data-push='{"data":{"actionType":"checkin","pnr":"CHK111","surname":"LOPEZ"},"notification":{"title":"Check-in is open","body":"Tomorrow you fly to Paris."}}'>Check in CHK111</button>
<button data-push='{"data":{"actionType":"manage-booking","pnr":"MNG111","surname":"LOPEZ"},"notification":{"title":"Your flight","body":"Have a look at your booking."}}'>Manage MNG111</button>
<button data-push='{"data":{},"notification":{"title":"Quilvara","body":"Djerba is waiting for you."}}'>Only news</button></section>
<section class="wide"><h2>Bookings</h2><table id="bookings"></table></section>
<section class="wide"><h2>Last requests</h2><table id="log"></table></section>
</main>
<script>
const get = async (name) => (await fetch('/sandbox/' + name)).json();
const row = (cells) => {
  const line = document.createElement('tr');
  for (const text of cells) line.insertCell().textContent = text ?? '';
  return line;
};
async function show() {
  const [state, log] = await Promise.all([get('state'), get('log')]);
  const all = Object.values(state.bookings);
  bookings.replaceChildren(...all.map((one) => row([
    one.bookingId, one.status, one.passengers.map((p) => [p.givenName, p.surname].join(' ')).join(', '),
    one.flights.map((f) => f.depPort + '–' + f.arrPort + ' ' + f.depDateTime.slice(0, 16)).join(', '),
  ])));
  document.getElementById('log').replaceChildren(...log.slice(-40).reverse().map((one) => row([one.status, one.call, one.method + ' ' + one.path])));
  const select = paper.elements.passenger;
  if (select.length !== all.flatMap((one) => one.passengers).length) {
    select.replaceChildren(...all.flatMap((one) => one.passengers.map((p) =>
      new Option(one.bookingId + ' ' + (p.givenName ?? p.id), one.bookingId + ' ' + p.id))));
  }
}
async function steer(name, body) {
  const answer = await fetch('/sandbox/' + name, { method: 'POST', body });
  told.textContent = answer.ok ? 'Done.' : (await answer.json()).hint;
  show();
}
document.addEventListener('click', ({ target }) => {
  if (target.dataset.do) steer(target.dataset.do, target.dataset.body);
  if (target.dataset.push) steer('push', target.dataset.push);
});
const paper = document.getElementById('paper');
paper.onsubmit = (event) => {
  event.preventDefault();
  const [booking, passenger] = paper.elements.passenger.value.split(' ');
  steer('paper', JSON.stringify({ booking, passenger, code: paper.elements.code.value }));
};
show();
setInterval(show, 3000);
</script></html>`;
