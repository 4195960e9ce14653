import { button } from '../e2e/support/controls.ts';
import { createPage } from '../phones/support/page.ts';
import { createPhone } from '../phones/support/phone.ts';
import { buildPhoneBundles, PHONES } from '../scripts/phoneBundles.ts';
import { stillShop } from '../shop/testing/visit.ts';
import { printVerdict } from './report.ts';

const FIRST_RENDER_LIMIT = 300;
const HOME_LIMIT = 1600;

async function countOn(system: (typeof PHONES)[number]) {
  const phone = await createPhone(system, stillShop());
  await phone.open();
  const page = createPage(phone);
  await button(page, 'SKIP').click();
  await page.getByRole('tab', { name: 'Home' }).click({ trial: true });
  phone.close();
  return { 'first render': phone.modulesAtFirstRender(), Home: phone.modulesSoFar() };
}

/** A phone has all its code, but each module that runs holds up the page. */
export async function reportPhoneModules({ build }: { build: boolean }) {
  if (build) buildPhoneBundles();
  const [android, ios] = [await countOn('android'), await countOn('ios')];

  console.log('\nModules that a phone runs up to');
  console.table({ android, ios });
  printVerdict(
    `at most ${FIRST_RENDER_LIMIT} up to the first render and ${HOME_LIMIT} up to Home`,
    [android, ios].every(
      (count) => count['first render'] <= FIRST_RENDER_LIMIT && count.Home <= HOME_LIMIT,
    ),
  );
}
