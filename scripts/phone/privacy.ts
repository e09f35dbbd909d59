import type { Settings } from '../../src/core/settings.ts';

/** What the app's servers keep of a person, by Apple's names for it. */
const KEPT = ['Name', 'EmailAddress', 'PhoneNumber', 'Health', 'UserID', 'DeviceID', 'OtherDataTypes'];

/** What the app collects, for the privacy manifest of an iPhone's package. */
export function collectedData({ mixpanelToken, analyticsPropertyId }: Settings): string {
  const entries = KEPT.map((kind) => entry(kind, 'AppFunctionality'));
  if (mixpanelToken || analyticsPropertyId) entries.push(entry('ProductInteraction', 'Analytics'));
  return entries.join('');
}

function entry(kind: string, purpose: string): string {
  return `
        <dict>
          <key>NSPrivacyCollectedDataType</key>
          <string>NSPrivacyCollectedDataType${kind}</string>
          <key>NSPrivacyCollectedDataTypeLinked</key>
          <true />
          <key>NSPrivacyCollectedDataTypeTracking</key>
          <false />
          <key>NSPrivacyCollectedDataTypePurposes</key>
          <array><string>NSPrivacyCollectedDataTypePurpose${purpose}</string></array>
        </dict>`;
}
