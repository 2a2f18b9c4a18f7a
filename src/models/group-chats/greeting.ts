import { config } from '@/core/configuration'

/** Returns the text with which the server greets the user in a new group. */
export const getGroupGreetingMessage = (groupId: string, userName: string) => {
  const { groupChatWelcomeMessages, bloggerChat } = config.config
  const greeting = groupChatWelcomeMessages[groupId]?.replace('{userName}', () => userName)
  return greeting || bloggerChat.welcomeMessage
}
