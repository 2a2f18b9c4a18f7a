import Handlers from 'react-native-gesture-handler/src/RNGestureHandlerModule.web'
import NodeManager from 'react-native-gesture-handler/src/web/tools/NodeManager'
import { sendViewEvent } from '../drawing/events'
import { type Anything, findViewByTag, type NativeView, type Props } from '../drawing/native-view'
import { sendPhoneEvent } from '../realm'
import { endFingerScroll } from './finger-scroll'
import { cancelTouches } from './touches'

/** The number that the gesture library uses for gestures of a `<GestureDetector>`. */
const IN_DETECTOR = 5
/** If a gesture's type has this number or a higher one, JavaScript functions receive its events, not the view. */
const FROM_SCRIPT = 3
/** The number for the state "active": the gesture library has recognised the gesture. */
const ACTIVE = 4

/** The tags of gestures that don't cancel presses. */
const besidePresses = new Set<number>()

/**
 * Creates the callbacks for the gesture library. The library recognises the gestures with its own code for browsers.
 */
const listeners = (emit: (name: string, event: Props) => void) => {
  const names = [
    'Event',
    'StateChange',
    'TouchEvent',
    'AnimatedEvent',
    'ReanimatedEvent',
    'ReanimatedStateChange',
    'ReanimatedTouchEvent',
  ]
  const calls = names.map((name) => [
    `onGestureHandler${name}`,
    ({ nativeEvent }: { nativeEvent: Props }) => {
      if (nativeEvent.state === ACTIVE) {
        if (!besidePresses.has(nativeEvent.handlerTag)) cancelTouches() // a gesture cancels the press
        endFingerScroll()
      }
      emit(`GestureHandler${name}`, nativeEvent)
    },
  ])
  return { current: Object.fromEntries(calls) }
}

/** Attaches the gestures of a `<GestureDetector>`, and detaches those that it no longer has. */
export const updateGestureDetector = (family: NativeView, { handlerTags = [] }: Props, before: Props) => {
  const props = listeners((name, event) => sendViewEvent(family, `top${name}`, event))
  for (const tag of (before.handlerTags ?? []) as number[]) {
    if (handlerTags.includes(tag)) continue
    NodeManager.cancelObservation(tag, family)
    Handlers.detachGestureHandler(tag)
  }
  for (const tag of handlerTags as number[]) {
    if (before.handlerTags?.includes(tag)) continue
    NodeManager.observeHandler(tag, family, () =>
      // Waits, because the view may not be in the page yet.
      queueMicrotask(() => {
        if (family.parent && NodeManager.hasHandler(tag)) {
          Handlers.attachGestureHandler(
            tag,
            family.element,
            IN_DETECTOR,
            props as Anything,
            { current: family.element } as Anything,
          )
        }
      }),
    )
  }
}

const take = (tag: number, config: Props) => {
  if (config.cancelsJSResponder === false) besidePresses.add(tag)
  return { ...config, touchAction: 'none' } as never // turns off the browser's own scrolling and zooming
}

export const gestureModule = {
  installUIRuntimeBindings: () => true,
  flushOperations: () => {},
  createGestureHandler: (name: never, tag: number, config: Props) =>
    Handlers.createGestureHandler(name, tag, take(tag, config)),
  attachGestureHandler: (tag: number, view: number, type: number) => {
    const family = findViewByTag(view)
    if (!family) return
    const send = (name: string, event: Props) =>
      type >= FROM_SCRIPT ? sendPhoneEvent(`on${name}`, event) : sendViewEvent(family, `top${name}`, event)
    Handlers.attachGestureHandler(tag, family.element, type as never, listeners(send) as Anything)
  },
  setGestureHandlerConfig: (tag: number, config: Props) => Handlers.setGestureHandlerConfig(tag, take(tag, config)),
  updateGestureHandlerConfig: (tag: number, config: Props) =>
    Handlers.updateGestureHandlerConfig(tag, take(tag, config)),
  configureRelations: (tag: number, relations: object) => Handlers.configureRelations(tag, relations as never),
  dropGestureHandler: (tag: number) => Handlers.dropGestureHandler(tag),
}
