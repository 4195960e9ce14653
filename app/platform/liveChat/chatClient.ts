export interface PreChatField {
  label: string;
  isRequired: boolean;
  maxLength: number;
  initialValue: string;
  autocapitalizationType: number;
  autocorrectionType: number;
  keyboardType: number;
  fieldType: 'TextInput';
}

export interface ChatEntity {
  entityName: string;
  entityFieldMaps: {
    label: string;
    fieldName: string;
    doCreate: boolean;
    doFind: boolean;
    isExactMatch: boolean;
  }[];
  linkToEntityName: string;
  linkToEntityField: string;
  saveToTranscript: string;
}

export interface ChatStart {
  chatConfig: { orgId: string; buttonId: string; deploymentId: string; liveAgentPod: string };
  preChatDatas: PreChatField[];
  prechatEntitiesData: ChatEntity[];
  displayConfig: {
    defaultToMinimized: boolean;
    allowMinimization: boolean;
    allowURLPreview: boolean;
    showPreChat: boolean;
    visitName: string;
  };
  backgroundConfig: { allowBackgroundExecution: boolean; allowBackgroundNotifications: boolean };
}

export interface ChatClient {
  /** From here on the client owns the screen: its form, the conversation, notifications. */
  startChat(start: ChatStart): Promise<void>;
}
