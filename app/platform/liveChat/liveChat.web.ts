import { AppContact } from '@/foundation/constants/retailer';
import { cancelButton, element, showBrowserDialog } from '@/platform/browserDialog';
import { note } from '@/platform/journal';
import type { ChatClient, PreChatField } from './chatClient';

function formField({ label, isRequired, maxLength, initialValue }: PreChatField) {
  const input = element('input', { required: isRequired, maxLength, value: initialValue });
  return element('label', {}, isRequired ? label : `${label} (optional)`, input);
}

/** Plays the chat client's form. No agent is behind it. */
export const liveChat: ChatClient = {
  async startChat(start) {
    note('liveChat', 'startChat', start);
    const choice = await showBrowserDialog({
      title: 'Chat with us',
      hint: 'Tell us who you are, and we will find an agent for you.',
      content: start.preChatDatas.map(formField),
      actions: [
        element('button', { value: 'start', className: 'main' }, 'Start chat'),
        cancelButton(),
      ],
    });
    if (choice !== 'start') return;
    await showBrowserDialog({
      title: 'No agent in the browser',
      hint: `Agents answer in the phone app. You can also call ${AppContact.customerService}.`,
      actions: [cancelButton('Close')],
    });
  },
};
