import { config } from '@/core/configuration'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'

/** Going back from there leads to the settings. */
export const openSupportChat = (name?: string) => {
  const { id: userId } = config.config.customerSupport
  if (userId) Navigator.navigate(RootRoutes.Chat, { userId, name, screen: AccountRoutes.Settings })
}
