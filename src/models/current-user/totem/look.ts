import type { CurrentUserTotem, TotemLook } from '../current-user-state'

// A new look is shown at once. Until the back end has accepted it, the totem remembers what it is ahead of.

const shownLook = ({
  skinId,
  eyeId = null,
  skinToneId = null,
  accessoryId = null,
  roomId = null,
}: CurrentUserTotem) => ({
  skinId,
  eyeId,
  skinToneId,
  accessoryId,
  roomId,
})

export const acceptedLook = (totem: CurrentUserTotem) => ({ ...shownLook(totem), ...totem.accepted })

/** The parts of a look that pass. */
export const only = (
  look: Partial<TotemLook>,
  passes: (part: string, itemId: string | null | undefined) => boolean,
): Partial<TotemLook> => Object.fromEntries(Object.entries(look).filter(([part, itemId]) => passes(part, itemId)))

const withLooks = (totem: CurrentUserTotem, shown: TotemLook, accepted: TotemLook): CurrentUserTotem => ({
  ...totem,
  ...shown,
  accepted: only(accepted, (part, itemId) => itemId !== Reflect.get(shown, part)),
})

export const showLook = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLooks(totem, { ...shownLook(totem), ...change }, acceptedLook(totem))

export const acceptLook = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLooks(totem, shownLook(totem), { ...acceptedLook(totem), ...change })

/** Goes back to what was there before, but where a newer change stands. */
export const refuseLook = (totem: CurrentUserTotem, change: Partial<TotemLook>) => {
  const shown = shownLook(totem)
  const stillStands = (part: string) => part in change && Reflect.get(change, part) === Reflect.get(shown, part)
  const accepted = acceptedLook(totem)
  return withLooks(totem, { ...shown, ...only(accepted, stillStands) }, accepted)
}

/** Takes over what the back end has, under the changes that are on their way to it. */
export const hearLook = (totem: CurrentUserTotem, heard: TotemLook) => {
  const { accepted = {} } = totem
  return withLooks(totem, { ...heard, ...only(shownLook(totem), (part) => part in accepted) }, heard)
}

/** Whether the totem wears this, or wore it before the changes that are on their way. */
export const isLookKnown = (totem: CurrentUserTotem, look: TotemLook) =>
  Object.entries(look).every(([part, itemId]) =>
    [shownLook(totem), acceptedLook(totem)].some((known) => Reflect.get(known, part) === itemId),
  )
