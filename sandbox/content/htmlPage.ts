import type { Language } from '../network/World.ts';

export type Card = { title: string; text?: string; price?: string; items?: { icon?: string; label: string }[] };

/** How the airline's pages and its partners' look */
export const htmlPage = (language: Language, title: string, text: string, cards: Card[] = []): string =>
  `<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title>
<style>
body{margin:0;padding:20px 16px;background:#F8F8F8;color:#111;font:15px/1.45 Inter,system-ui,sans-serif}
main{max-width:560px;margin:auto}h1{margin:0 0 8px;font-size:22px;line-height:1.25;color:#06284E}
h2{display:flex;justify-content:space-between;gap:12px;margin:0;font-size:15px}b{color:#06284E;white-space:nowrap}
p{margin:0;color:#4a4a4a}main>p{margin-bottom:18px}section{margin-top:8px;padding:14px;background:#fff;border-radius:6px;box-shadow:0 1px 4px #0002}
section p{margin-top:4px}ul{margin:8px 0 0;padding:0;list-style:none}li{display:flex;gap:10px;margin-top:6px}img{width:20px;height:20px}
</style>
<main><h1>${title}</h1><p>${text}</p>${cards.map(section).join('')}</main></html>`;

const section = ({ title, text, price, items = [] }: Card): string => {
  const rows = items.map(({ icon, label }) => `<li>${icon ? `<img src="${icon}" alt="">` : ''}${label}</li>`);
  return `<section><h2>${title}${price ? `<b>${price}</b>` : ''}</h2>
${text ? `<p>${text}</p>` : ''}${rows.length ? `<ul>${rows.join('')}</ul>` : ''}</section>`;
};
