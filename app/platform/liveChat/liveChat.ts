import { requireOptionalNativeModule } from 'expo';
import { note } from '@/platform/journal';
import type { ChatClient } from './chatClient';

const developmentChat: ChatClient = {
  startChat: async (start) => note('liveChat', 'startChat', start),
};

/** The live-agent chat, through the native module that a deployment adds. */
export const liveChat =
  requireOptionalNativeModule<ChatClient>('MarvixLiveChat') ?? developmentChat;
