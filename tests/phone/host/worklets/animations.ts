import { onNativeEvent } from '../drawing/events'
import { fabric, nativeDom } from '../drawing/fabric'
import type { Props, ShadowNode } from '../drawing/family'
import { setViewProps } from '../drawing/tree'
import { app, ui } from '../realm'
import { cssAnimations } from './css-animations'
import { made } from './worlds'

/** What reanimated asks of the phone: views that change between two drawings of React, and events before React has them. */
export const installAnimations = (guarded: (work: () => unknown) => unknown) => {
  const handlers = new Map<number, { name: string; tag: number; worklet: (time: number, event: object) => void }>()
  let lastId = 0
  onNativeEvent((tag, name, event) => {
    for (const handler of handlers.values()) {
      if (handler.name !== name || (handler.tag !== tag && handler.tag !== -1)) continue
      const copy = Object.assign(new ui.Object(), structuredClone(event), { eventName: name })
      guarded(() => handler.worklet(performance.now(), copy))
    }
  })

  app.__reanimatedModuleProxy = {
    registerEventHandler: (worklet: object, name: string, tag: number) => {
      handlers.set(++lastId, { name, tag, worklet: made(worklet, ui) as (time: number, event: object) => void })
      return lastId
    },
    unregisterEventHandler: (id: number) => handlers.delete(id),
    getViewProp: async () => undefined,
    registerSensor: () => -1,
    unregisterSensor: () => {},
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => {},
    subscribeForKeyboardEvents: () => 0,
    unsubscribeFromKeyboardEvents: () => {},
    configureLayoutAnimationBatch: () => {},
    setShouldAnimateExitingForTag: () => {},
    setViewStyle: () => {}, // it only remembers what React draws
    setCSSEventHandler: () => {},
    markNodeAsRemovable: () => {},
    unmarkNodeAsRemovable: () => {},
    unregisterCSSKeyframes: () => {},
    ...cssAnimations,
    runCSSTransition: () => {},
    unregisterCSSTransition: () => {},
    getSettledUpdates: () => [],
    registerPseudoStyles: () => {},
    unregisterPseudoStyles: () => {},
  }
  Object.assign(ui, {
    _getAnimationTimestamp: () => performance.now(),
    _updateProps: (changes: { shadowNodeWrapper: ShadowNode; updates: Props }[]) => {
      for (const { shadowNodeWrapper, updates } of changes) setViewProps(shadowNodeWrapper.family, updates)
    },
    _maybeFlushUIUpdatesQueue: () => {},
    _measure: (node: ShadowNode) => {
      const [pageX, pageY, width, height] = nativeDom.getBoundingClientRect(node)
      return { x: node.family.layout.left, y: node.family.layout.top, width, height, pageX, pageY }
    },
    _dispatchCommand: (node: ShadowNode, name: string, values: unknown[]) => fabric.dispatchCommand(node, name, values),
    _obtainProp: () => '',
    _notifyAboutProgress: () => {},
    _notifyAboutEnd: () => {},
    _setGestureState: () => {},
    _registriesLeakCheck: () => '',
  })
}
