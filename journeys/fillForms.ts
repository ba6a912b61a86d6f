import { expect, type Page } from '@playwright/test';

/** The keyboard may take a second to be ready. */
export const fillPhone = async (page: Page, name: string | RegExp) => {
  const phone = page.getByRole('textbox', { name }).first();
  await phone.click();
  await expect(phone).toBeEditable();
  await phone.fill('20123456');
};

/** From the forms of a booking's adults, in either language, to its services */
export async function fillForms(page: Page, names = ['KARIM']): Promise<void> {
  const named = (role: 'button' | 'checkbox' | 'radio' | 'textbox', name: RegExp) =>
    page.getByRole(role, { name }).last();
  const heading = (name: RegExp) => expect(page.getByRole('heading', { name })).toBeVisible();
  for (const [index, name] of names.entries()) {
    if (index > 0) await named('button', new RegExp(`^PASSENGER ${index + 1}$`)).click();
    const givenName = named('textbox', /^(GIVEN NAME|PRÉNOM) \*$/);
    await expect(givenName).toHaveValue('');
    await named('radio', /^(Mr|M)\.$/).click();
    await givenName.fill(name);
    await named('textbox', /^(SURNAME|NOM) \*$/).fill('MAALOUF');
    await named('button', /^(DATE OF BIRTH|DATE DE NAISSANCE)/).click();
    await page.getByRole('dialog').getByRole('textbox').fill('1988-08-12');
    await named('button', /^Confirm(er)?$/).click();
  }
  await named('button', /^(DONE|VALIDER)$/).click();
  await heading(/^(PASSENGER INFORMATION|INFORMATIONS PASSAGERS)$/);
  await named('button', /^CONTINUE(R)?$/).click();

  await named('button', /^(COUNTRY OF RESIDENCE|PAYS DE RÉSIDENCE)/).click();
  await named('button', /^Tunisi(a|e)/).click();
  await fillPhone(page, /^(PHONE NUMBER|NUMÉRO DE TÉLÉPHONE)/);
  await named('textbox', /^E-MAIL \*$/).fill('karim@example.org');
  await named('checkbox', /privacy|confidentialité/).click();
  await named('button', /^CONTINUE(R)?$/).click();
  await services(page);
}

const services = (page: Page) =>
  expect(page.getByRole('heading', { name: /^(ADDITIONAL SERVICES|SERVICES SUPPLÉMENTAIRES)$/ })).toBeVisible();

/** In either language, without choosing any */
export async function leaveServices(page: Page): Promise<void> {
  // The contact's button has the same name
  await services(page);
  await page
    .getByRole('button', { name: /^CONTINUE(R)?$/ })
    .last()
    .click();
}
