import { Header } from '@/engine/messages'
import { receiveMessages, sendToApplication } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { waitForRunningEngine } from './connection'
import { type EngineRequest, engineCommands } from './engine-commands'

const ANSWER_TIME = 30

const obey = async (request: EngineRequest) => {
  await waitForRunningEngine(ANSWER_TIME)
  const command = engineCommands[request.Type]
  if (!command) throw new Error(`The stand-in has no command ${request.Type}`)
  return (await command(request)) ?? []
}

/**
 * Starts the simulated 3D engine for browsers. It understands most of the real engine's messages, but shows pictures,
 * not 3D models.
 */
export const startSimulated3dEngine = () =>
  receiveMessages(async (text) => {
    const request: EngineRequest = JSON.parse(text)
    const { Type, Guid } = request
    try {
      sendToApplication({ Type, Header: Header.Fulfilled, CallbackDataArray: await obey(request), Guid })
    } catch (error) {
      const { message, stack = '' } = error as Error
      sendToApplication({ Type, Header: Header.Failure, CallbackDataArray: [message, stack], Guid })
    }
  })
