import { config } from '@/core/configuration'

/** What the service says to somebody who has joined. */
export const getGroupGreetingMessage = (groupId: string, userName: string) => {
  const { groupChatWelcomeMessages, bloggerChat } = config.config
  const greeting = groupChatWelcomeMessages[groupId]?.replace('{userName}', () => userName)
  return greeting || bloggerChat.welcomeMessage
}
