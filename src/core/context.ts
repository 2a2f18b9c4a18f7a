import { createStreamingModel } from '@/models/streaming/create-streaming-model'
import { createRegistry } from './registry'

/**
 * The feature models, by the key under which screens and services reach them.
 * The type is written out because the registry reads itself.
 */
export interface RootContext {
  streaming: ReturnType<typeof createStreamingModel>
}

const getCurrentUserId = () => ''

/** The one place where models are made and where one is wired to another. */
export const context: RootContext = createRegistry<RootContext>({
  streaming: () => createStreamingModel({ getCurrentUserId }),
})
