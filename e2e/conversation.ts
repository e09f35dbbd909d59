import { expect, type Locator, type Page } from '@playwright/test';

/** Talks with the coach. The page's clock must be installed: it runs ahead while he types. */
export class Conversation {
  readonly answers: Locator;
  private readonly page: Page;

  constructor(page: Page) {
    this.page = page;
    this.answers = page.locator('.actionBar');
  }

  /** Waits until the coach has come to this. */
  async until(something: Locator): Promise<void> {
    await expect(async () => {
      await this.page.clock.runFor(2000);
      await expect(something).toBeVisible({ timeout: 50 });
    }).toPass({ intervals: [0], timeout: 30_000 });
  }

  async hear(text: string): Promise<void> {
    await this.until(this.page.getByRole('log').getByText(text).last());
  }

  /** Answers one question after another with a button. */
  async tap(...titles: string[]): Promise<void> {
    for (const name of titles) {
      const button = this.answers.getByRole('button', { name, exact: true });
      await this.until(button);
      await button.click();
      await this.page.clock.runFor(20);
    }
  }

  /** Answers with a text. */
  async write(text: string): Promise<void> {
    const field = this.answers.getByRole('textbox');
    await this.until(field);
    await field.fill(text);
    await this.send();
  }

  /** Answers one question after another from a list. */
  async choose(...labels: string[]): Promise<void> {
    for (const label of labels) {
      const list = this.answers.getByRole('combobox');
      await this.until(list);
      await list.selectOption({ label });
      await this.send();
    }
  }

  /** Sends the answer that stands there. */
  async send(): Promise<void> {
    await this.tap('Send');
  }
}
