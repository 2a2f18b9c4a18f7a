import type { CurrentUserTotem, TotemLook } from '../current-user-state'

// A new look is shown at once. Until the back end has answered each change, the totem remembers what lies beneath them.

const shownLook = ({
  skinId,
  eyeId = null,
  skinToneId = null,
  accessoryId = null,
  roomId = null,
}: CurrentUserTotem): TotemLook => ({
  skinId,
  eyeId,
  skinToneId,
  accessoryId,
  roomId,
})

export const getAcceptedLook = (totem: CurrentUserTotem) => totem.unanswered?.accepted ?? shownLook(totem)

/** The parts of a look that pass. */
export const filterLookParts = (
  look: Partial<TotemLook>,
  passes: (part: string, itemId: string | null | undefined) => boolean,
): Partial<TotemLook> => Object.fromEntries(Object.entries(look).filter(([part, itemId]) => passes(part, itemId)))

const changesOf = ({ unanswered }: CurrentUserTotem) => unanswered?.changes ?? []

const withLook = (
  totem: CurrentUserTotem,
  accepted: TotemLook,
  changes: readonly Partial<TotemLook>[],
): CurrentUserTotem => ({
  ...totem,
  ...Object.assign({}, accepted, ...changes),
  unanswered: changes.length > 0 ? { accepted, changes } : undefined,
})

export const addLookChange = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLook(totem, getAcceptedLook(totem), [...changesOf(totem), change])

const othersThan = (change: Partial<TotemLook>, totem: CurrentUserTotem) =>
  changesOf(totem).filter((other) => other !== change)

export const applyAcceptedLookChange = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLook(totem, { ...getAcceptedLook(totem), ...change }, othersThan(change, totem))

/** Goes back to what was there before, but where a newer change stands. */
export const rollBackLookChange = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLook(totem, getAcceptedLook(totem), othersThan(change, totem))

/** Takes over what the back end has, under the changes that are on their way to it. */
export const mergeServerLook = (totem: CurrentUserTotem, heard: TotemLook) => withLook(totem, heard, changesOf(totem))

/** Whether the totem wears this, or wore it before the changes that are on their way. */
export const isTotemWearing = (totem: CurrentUserTotem, look: TotemLook) =>
  Object.entries(look).every(([part, itemId]) =>
    [shownLook(totem), getAcceptedLook(totem)].some((known) => Reflect.get(known, part) === itemId),
  )
