/*
 * Drives whole conversations in a browser: a first onboarding, a reassessment and one that is
 * broken off by signing out. `Conversation` taps, writes and listens in the order in which the
 * questions come, so moving one answer shifts those after it. `watch` has to be called before an
 * assessment is submitted; it collects the posted bodies, which the tests compare at the end with
 * the answers given on the way. The clock of the page is installed before each test, so that
 * waiting in the page can be run forward by hand.
 */
import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';
import { Conversation } from './conversation.ts';

/** Notes the assessments that are sent. The first `refused` ones never arrive. */
async function watch(page: Page, refused = 0): Promise<any[]> {
  // The caller gets this very array while the route keeps adding to it, so it is empty at first
  // and is to be read only after the conversation has submitted.
  const sent: any[] = [];
  await page.route('**/CompleteQuestionnaireVersion5', (route) => {
    sent.push(route.request().postDataJSON());
    // The body is noted before the count is compared, so a refused attempt is in the list too.
    // With `refused` 1 the first request sees 1 <= 1 and is aborted, the second sees 2 <= 1 and
    // goes through; with 0 nothing is aborted.
    return sent.length <= refused ? route.abort() : route.continue();
  });
  return sent;
}

// Timers that a page has already started keep to real time, so the clock goes in before the first
// navigation.
test.beforeEach(({ page }) => page.clock.install());

test('somebody new goes from hello to home', async ({ page }) => {
  const sent = await watch(page, 1);
  const coach = new Conversation(page);
  await page.goto('/');
  await expectRoute(page, '/intro/0');
  const next = page.getByRole('button', { name: 'Next' });
  // The number of introduction pages is left open: each attempt presses Next if it is there, runs
  // half a second and looks for the conversation. The short timeouts matter, as a button that
  // vanishes between check and click then fails only this attempt, and `toPass` tries again.
  await expect(async () => {
    if (await next.isVisible()) await next.click({ timeout: 500 });
    await page.clock.runFor(500);
    await expect(page.getByRole('log')).toBeVisible({ timeout: 500 });
  }).toPass();
  await expectRoute(page, '/onboard/first-run');

  await coach.tap("No, I'm new", 'Yes I have one');
  // An unknown code must not end the conversation: the same question takes another try, which the
  // next lines make with a code that exists.
  await coach.write('no such code');
  await coach.hear('Sorry, I had no luck finding that one');
  await coach.write('Kestrel');
  await coach.write('Anna Silva');
  await coach.tap('Yes please', 'Evening', "Let's start now");
  await coach.choose('Freight', 'Driver');
  await coach.tap('Usually work shifts');
  await coach.send();
  await coach.tap('Light', 'Noise', 'Send', '41-60min', '4 hours', 'Always');
  await coach.hear('You wake up too early?');

  // Two reloads look at what is kept. After the first, Back and New lead to the opening question
  // again; after the second, the greeting by name shows that starting anew did not drop the
  // earlier answers.
  await page.reload();
  await coach.until(page.getByRole('button', { name: 'Back' }));
  await page.getByRole('button', { name: 'Back' }).click();
  await coach.until(page.getByRole('button', { name: 'New' }));
  await page.getByRole('button', { name: 'New' }).click();
  await coach.hear('Do you already have an account with us?');

  await page.reload();
  await coach.hear("Welcome back Anna, let's kick off where we left off");
  // Each list entry is one tap, so equal answers to neighbouring questions are written as a filled
  // array: seven times 'Mostly', one 'Never', four times 'Not At All', three times 'Yes'.
  await coach.tap(...Array(7).fill('Mostly'), 'Never', ...Array(4).fill('Not At All'), ...Array(3).fill('Yes'));
  await coach.tap('Rather not answer', 'No', 'No');
  await coach.choose('175cm', '70kg', '1987');
  await coach.tap('Never', 'Ok');

  const form = page.getByRole('dialog', { name: 'Create account' });
  // The time in the address makes it a different one on each run, as signing up a second time with
  // the same address would be another case.
  await form.getByRole('textbox', { name: 'Email' }).fill(`anna-${Date.now()}@mail.example`);
  await form.getByRole('textbox', { name: 'Password' }).fill('good-night');
  await form.getByRole('checkbox').check();
  await form.getByRole('button', { name: 'Sign up' }).click();
  // This is the attempt that `watch(page, 1)` aborts. 'Try again' then sends the second one, which
  // arrives.
  await coach.hear('Something went wrong trying to submit your assesssment');
  await coach.tap('Try again');
  const badge = page.getByRole('dialog', { name: 'A badge for you' });
  await coach.until(badge);
  await badge.getByRole('button', { name: 'Close' }).click();
  await coach.tap('Ok');

  // `UserOverview` is taken out of both bodies, so the comparison says nothing about it. All other
  // answers have to be the same in the retry as in the failed attempt.
  const [first, second] = sent.map(({ UserOverview: _, ...answers }) => answers);
  expect(second).toEqual(first);
  // Only the fields named here are compared. '175cm', '70kg' and '1987' become 175, 70 and the
  // first of January 1987; the tapped Light and Noise are 1 and the other surroundings 0. The
  // power binds first in the BMI: 70 / 3.0625, about 22.86.
  expect(second).toMatchObject({
    User: { Gender: 2, Height: 175, Weight: 70, DOB: '1987-01-01' },
    CompanyInformation: { Division: 'Freight', Department: 'Kestrel Rail', Role: 'Driver' },
    ShiftWork: { WorkType: 1, ShiftWorker: 1 },
    Environment: { Light: 1, Noise: 1, Temperature: 0, Uncomfortable: 0, Children: 0 },
    Insomnia: { FallAsleep: 3, SleepHours: 2, SleepDisturbed: 4, WakeUpEarly: 3 },
    STOPBANG: { Snore: 1, Gender: 1, Neck: 1, BMI: 70 / 1.75 ** 2 },
  });

  await coach.tap('Yes, please');
  await expectRoute(page, '/director/sleep-apnoea');
  await coach.until(page.getByRole('button', { name: '< Back to home' }));
  await page.getByRole('button', { name: '< Back to home' }).click();
  await page.clock.runFor(1000);
  await expectRoute(page, '/onboard/high-risk-mode');
  await coach.hear('Do you want to check out what you can do about your insomnia?');
  await coach.tap('No thanks', 'Thanks!', 'No thanks', 'Yes please', 'Cope better with shift work');
  await coach.tap('Keep your phone on silent while you sleep', "Let's do it");
  await expectRoute(page, '/home');
});

test('a reassessment asks only what may have changed', async ({ page }) => {
  const sent = await watch(page);
  const coach = new Conversation(page);
  await startAs(page, 'omar@steadfast.example');
  await expectRoute(page, '/home');
  await openLink(page, 'onboard/reassessment');
  await coach.send();
  await coach.tap('Send', '1-20min', '7 hours or more', ...Array(8).fill('Never'), 'Never');
  await coach.tap(...Array(4).fill('Not At All'), 'No', 'No', 'No', 'Yes', 'No');
  await coach.hear("I'll also need to know how much you weigh");
  await coach.tap('Send', 'Never', 'Ok', 'Thanks!', 'Yes please');
  await expectRoute(page, '/manage-wearables');
  await coach.until(page.getByRole('heading', { name: 'Please choose a sleep tracking device' }));
  // Leaving the choice of a device without choosing one must bring the person back into the
  // conversation, which goes on to its end.
  await page.getByRole('button', { name: 'Back' }).click();
  await coach.hear('We will check-in in 4 weeks time.');
  await coach.tap('Ok');
  await expectRoute(page, '/home');
  // None of these values is entered in this test: height and year are not asked for, and the
  // weight is only confirmed with 'Send'. They have to come from what is already known of this
  // person.
  expect(sent[0].User).toMatchObject({ Gender: 1, Height: 179, Weight: 88, Year: 1986 });
});

test('whoever signs out goes on where they stood, and leaves nothing to the next person', async ({ page }) => {
  const coach = new Conversation(page);
  await startAs(page, 'noor@kestrel.example');
  await coach.tap('No thanks', "Let's start now");
  await coach.choose('Freight');
  await coach.hear('what is your role?');
  // Hearing the question is not enough: the stroke below should meet a conversation that is
  // waiting for its answer.
  await coach.until(coach.answers.getByRole('combobox'));

  // A stroke across the conversation ends nothing.
  await page.mouse.move(80, 300);
  await page.mouse.down();
  // The steps send moves in between, so that the page sees a drag and not a single jump.
  await page.mouse.move(340, 300, { steps: 3 });
  await page.mouse.up();
  const close = page.getByRole('button', { name: 'Sign out' });
  // The first sign-out fails on purpose. The person must then still be signed in and able to
  // answer, which the role chosen below shows; the route is removed first so that the second
  // sign-out gets through.
  await page.route('**/AccountAPI/Logout', (route) => route.abort());
  await close.click();
  await expect(page.getByText('There was an error processing your request.')).toBeVisible();
  await page.unroute('**/AccountAPI/Logout');
  await coach.choose('Driver');
  await coach.hear('And in general, do you…');
  await coach.until(coach.answers.getByRole('button', { name: 'Not work' }));
  await close.click();

  await coach.tap('Yes I do');
  for (const [field, text] of Object.entries({ 'Your Email': 'noor@kestrel.example', 'Your Password': 'first-night' })) {
    const box = page.getByRole('textbox', { name: field });
    // The fields are handled one at a time, since Enter in the first has to be taken before the
    // second is waited for.
    await coach.until(box);
    await box.fill(text);
    await box.press('Enter');
  }
  // Signing in again leads straight to the open question, without asking for division and role
  // once more.
  await coach.hear('And in general, do you…');
  await coach.until(close);
  await coach.until(coach.answers.getByRole('button', { name: 'Not work' }));
  await close.click();

  await coach.tap("No, I'm new", 'Yes I have one');
  // The second person uses the same page without a reload, so a name left in the conversation
  // would show here.
  await expect(page.getByRole('log')).not.toContainText('Noor');
  await coach.write('kestrel');
  await coach.write('Bo Berg');
  await coach.tap('No thanks', "Let's start now");
  // The division is asked although 'Freight' was chosen before the sign-out, so that answer is not
  // carried over. The code works in small letters as well.
  await coach.hear('At Kestrel Rail, what division do you work in?');
});
