import type {
  DeleteAccountPayload,
  EditProfilePayload,
  FeedbackPayload,
  NotificationPayload,
} from '@/foundation/payloads/account';
import type {
  AutoPayStatus,
  AutoPayEnableDisableRequest,
  FastBuyStatus,
  FastBuyEnableRequest,
} from '@/foundation/records/fastBuy';
import type { NotificationGroup, ProfileData } from '@/foundation/records/profile';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { JSON_CONTENT } from '../http/requestHeaders';
import { whenSet } from '../http/urls';

const profileChange = (change: EditProfilePayload) => ({
  isDefault: true,
  firstName: whenSet(change.firstName),
  lastName: whenSet(change.lastName),
  birthday: whenSet(change.dob),
  preferredShippinglabelMobile: whenSet(change.preferredShippinglabelMobile),
  preferredShipping: whenSet(change.preferredShipping),
  provider: whenSet(change.provider),
  byEmail: change.byEmail,
  byMail: change.byMail,
  bySms: change.bySms,
});

const notificationSwitch = (payload?: NotificationPayload) =>
  payload ? { deviceId: payload.deviceId, notificationId: [payload.id] } : {};

export const accountRequests = {
  getProfileData: () => Method.dataGet<ProfileData>(APIPaths.PROFILE_GET),

  editProfileData: (change: EditProfilePayload) =>
    Method.dataPut(APIPaths.PROFILE_UPDATE, profileChange(change)),

  deleteAccountAPI: ({ email, password }: DeleteAccountPayload) =>
    Method.dataDelete(APIPaths.ACCOUNT_DELETE, { username: email, password }),

  getNotificationList: () => Method.dataGet<NotificationGroup[]>(APIPaths.NOTIFICATION_LIST),

  enableNotification: (payload?: NotificationPayload) =>
    Method.dataPost<NotificationGroup[]>(APIPaths.NOTIFICATION_TYPE, notificationSwitch(payload)),

  disableNotification: (payload?: NotificationPayload) =>
    Method.dataDelete<NotificationGroup[]>(
      APIPaths.NOTIFICATION_TYPE,
      notificationSwitch(payload),
      ({ authToken, userId }) => ({ ...JSON_CONTENT, authtoken: authToken, userId }),
    ),

  fastBuyStatusAPI: () => Method.dataGet<FastBuyStatus>(APIPaths.FAST_BUY_STATUS_GET),

  fastBuyEnableAPI: (body: FastBuyEnableRequest) =>
    Method.dataPut<FastBuyStatus>(APIPaths.FAST_BUY_ENABLE, body),

  getAutoPayStatusAPI: () => Method.dataGet<AutoPayStatus>(APIPaths.AUTOPAY_STATUS_GET_METHOD),

  autoPayStatusEnableDisableAPI: (body: AutoPayEnableDisableRequest) =>
    Method.dataPost(APIPaths.AUTOPAY_STATUS_ENABLE_UPDATE, body),

  submitFeedbackAPI: (body: FeedbackPayload) => Method.dataPost(APIPaths.FEEDBACK, body),
};
