import type { NativeView, ViewRenderer } from '../drawing/native-view'

const hosts = new Map<string, HTMLElement>()
const waiting = new Map<string, Set<NativeView>>()

/** It is drawn in a place above the screens, while React has it elsewhere. */
export const isInPortal = ({ name, props }: NativeView) => name === 'PortalView' && !!props.hostName

/** A place above the screens. */
export const portalHostView: ViewRenderer = {
  draw: (family, { name }, before) => {
    if (name !== before.name) {
      hosts.set(name, family.element)
      for (const portal of waiting.get(name) ?? []) family.element.append(portal.element)
    }
    return ''
  },
}

const wholeScreen = { position: 'absolute', inset: undefined, left: 0, top: 0, width: innerWidth, height: innerHeight }

export const portalView: ViewRenderer = {
  layout: (props) => (props.hostName ? { ...props, ...wholeScreen } : props),
  draw: (family, { hostName }) => {
    if (!hostName) return ''
    const portals = waiting.get(hostName) ?? new Set()
    waiting.set(hostName, portals.add(family))
    const host = hosts.get(hostName)
    if (host && family.element.parentElement !== host) queueMicrotask(() => host.append(family.element))
    return ''
  },
}
