import { openLink } from '../links/open';

type Mail = { recipient?: string; subject?: string; body?: string };

/** Opens a new message in the member's mail app. Phones and browsers all understand `mailto:`. */
export function sendEmail({ recipient = '', subject = '', body = '' }: Mail = {}): Promise<void> {
  const address = recipient.split('@').map(encodeURIComponent).join('@');
  return openLink(
    `mailto:${address}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`,
  );
}
