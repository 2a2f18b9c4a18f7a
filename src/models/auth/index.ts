export { AuthErrors, AuthMethods, OAuthSystems } from './auth-state'
export { createAuthModel } from './create-auth-model'
