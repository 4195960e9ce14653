/** The calls that keep a session going, as the shop's control names them. */
export const LOGIN = { path: '/api/v1/auth/login' };
export const LOGOUT = { path: '/api/v1/auth/logout' };
export const REFRESH = { path: '/api/v1/auth/refreshToken' };
export const REMOTE_LOG = { path: '/api/v1/config/mobile/logs' };
export const CONFIG = { path: '/api/v1/config' };
