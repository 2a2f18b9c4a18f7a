import { config } from '@/core/configuration'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'

/** Opens the chat with the customer support. */
export const openSupportChat = (name?: string) => {
  const { id: userId } = config.config.customerSupport
  if (userId) Navigator.navigate(RootRoutes.Chat, { userId, name, screen: AccountRoutes.Settings })
}
