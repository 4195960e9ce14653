import { AppConfiguration } from '@/foundation/configuration';
import type { ChatEntity, ChatStart, PreChatField } from '@/platform/liveChat/chatClient';
import { liveChat } from '@/platform/liveChat/liveChat';

export const preChatDatas: PreChatField[] = [
  { label: 'First Name', isRequired: true, maxLength: 50 },
  { label: 'Last Name', isRequired: true, maxLength: 50 },
  { label: 'Email', isRequired: true, maxLength: 50 },
  { label: 'Postal Code', isRequired: false, maxLength: 15 },
].map((field) => ({
  ...field,
  initialValue: '',
  autocapitalizationType: 0,
  autocorrectionType: 0,
  keyboardType: 0,
  fieldType: 'TextInput',
}));

/** How the service finds or creates a contact from the form, and links it to the chat's case. */
export const prechatEntitiesData: ChatEntity[] = [
  {
    entityName: 'Contact',
    entityFieldMaps: preChatDatas.map(({ label }) => ({
      label,
      fieldName: '',
      doCreate: true,
      doFind: true,
      isExactMatch: true,
    })),
    linkToEntityName: 'Case',
    linkToEntityField: 'ContactId',
    saveToTranscript: 'ContactId',
  },
];

export const LiveChatConfig: ChatStart = {
  chatConfig: {
    orgId: AppConfiguration.salesforceChatOrgId,
    buttonId: AppConfiguration.salesforceChatButtonId,
    deploymentId: AppConfiguration.salesforceChatDeploymentId,
    liveAgentPod: AppConfiguration.salesforceChatLiveAgentPod,
  },
  preChatDatas,
  prechatEntitiesData,
  displayConfig: {
    defaultToMinimized: false,
    allowMinimization: true,
    allowURLPreview: true,
    showPreChat: true,
    visitName: '',
  },
  backgroundConfig: { allowBackgroundExecution: true, allowBackgroundNotifications: true },
};

/** A chat that cannot start is the chat client's to explain. */
export function startLiveChat() {
  liveChat?.startChat(LiveChatConfig).catch(() => {});
}
