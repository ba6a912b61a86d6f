// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import { enter, mountForTest, press } from '../../ui/mountForTest';
import { InsuranceOfferList } from './InsuranceOfferList';

// Hoisted above the imports, so that modules see the value while they load.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

test('each offer is ticked by itself, and its names are the contact person’s', () => {
  const passValueChanged = vi.fn();
  mountForTest(
    <InsuranceOfferList
      passengerList={[{ givenName: 'ANNA', surname: 'LOPEZ' }]}
      validationModel={contactPersonValidationForm}
      passValueChanged={passValueChanged}
    />,
  );
  // Presses the title, not the checkbox; both share one toggle, and the first offer has to stay
  // unticked.
  press('Extended cover');
  const boxes = [...document.querySelectorAll('[role=checkbox]')];
  expect(boxes.map((box) => box.getAttribute('aria-checked'))).toEqual(['false', 'true']);

  enter('Passenger 1 - ANNA LOPEZ *', 'MIA');
  // The null stands where a passenger's index would: the name goes to the contact person.
  expect(passValueChanged.mock.lastCall).toEqual(['MIA', null, 'givenName', 'contact', 'onChange']);
});
