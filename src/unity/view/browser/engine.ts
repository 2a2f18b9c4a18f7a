import { Header } from '@/engine/messages'
import { receiveMessages, sendToApplication } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { commands, type Request } from './commands'
import { after } from './connection'

const ANSWER_TIME = 30

const obey = async (request: Request) => {
  await after(ANSWER_TIME)
  const command = commands[request.Type]
  if (!command) throw new Error(`The stand-in has no command ${request.Type}`)
  return (await command(request)) ?? []
}

/** Takes the 3D engine's messages, does with pictures what they ask for, and answers in its time. */
export const startStandInEngine = () =>
  receiveMessages(async (text) => {
    const request: Request = JSON.parse(text)
    const { Type, Guid } = request
    try {
      sendToApplication({ Type, Header: Header.Fulfilled, CallbackDataArray: await obey(request), Guid })
    } catch (error) {
      const { message, stack = '' } = error as Error
      sendToApplication({ Type, Header: Header.Failure, CallbackDataArray: [message, stack], Guid })
    }
  })
