import Handlers from 'react-native-gesture-handler/src/RNGestureHandlerModule.web'
import NodeManager from 'react-native-gesture-handler/src/web/tools/NodeManager'
import { sendViewEvent } from '../drawing/events'
import { type Anything, findViewByTag, type NativeView, type Props } from '../drawing/native-view'
import { sendPhoneEvent } from '../realm'
import { endFingerScroll } from './finger-scroll'
import { cancelTouches } from './touches'

const IN_DETECTOR = 5
const FROM_SCRIPT = 3 // and above, below the detectors
const ACTIVE = 4

/** Gestures that leave presses alone. */
const besidePresses = new Set<number>()

/** What a recognised gesture calls; the library's own handlers for browsers do the recognising. */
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
        if (!besidePresses.has(nativeEvent.handlerTag)) cancelTouches() // a press ends where a gesture begins
        endFingerScroll()
      }
      emit(`GestureHandler${name}`, nativeEvent)
    },
  ])
  return { current: Object.fromEntries(calls) }
}

/** Gestures around views: `<GestureDetector>`. */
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
      // The view may not be in the page yet.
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
  return { ...config, touchAction: 'none' } as never // what a browser may do with a finger besides: nothing, as on phones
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
