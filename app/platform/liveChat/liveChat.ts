import { note } from '@/platform/journal';
import { vendorSdk } from '@/platform/vendorSdk';
import type { ChatClient } from './chatClient';

const developmentChat: ChatClient = {
  startChat: async (start) => note('liveChat', 'startChat', start),
};

/** The live-agent chat. */
export const liveChat = vendorSdk('MarvixLiveChat', developmentChat);
