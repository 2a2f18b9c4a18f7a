import { login } from '@/models/auth/login'

export const authorize = async () => login.setLoggedIn(false)
