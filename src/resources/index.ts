import { animations } from './animations'
import { images } from './images'
import { strings } from './strings'

/** All that is built into the application. Whoever needs one kind only takes it from its own folder. */
export const resources = { animations, images, strings }
