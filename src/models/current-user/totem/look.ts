import type { CurrentUserTotem, TotemLook } from '../current-user-state'

// The phone shows a new look of the totem before the server has accepted it. Until then, `unanswered` contains the
// changes and the accepted look.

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

/** The look that the server has accepted. */
export const getAcceptedLook = (totem: CurrentUserTotem) => totem.unanswered?.accepted ?? shownLook(totem)

/** The parts of a look for which `passes` returns true. */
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

/** Rolls back a change whose request has failed. Newer changes stay. */
export const rollBackLookChange = (totem: CurrentUserTotem, change: Partial<TotemLook>) =>
  withLook(totem, getAcceptedLook(totem), othersThan(change, totem))

/** Applies a look from the server. Changes that the server hasn't accepted yet stay visible. */
export const mergeServerLook = (totem: CurrentUserTotem, heard: TotemLook) => withLook(totem, heard, changesOf(totem))

/** Whether the totem wears each item of `look`, according to the phone or the server. */
export const isTotemWearing = (totem: CurrentUserTotem, look: TotemLook) =>
  Object.entries(look).every(([part, itemId]) =>
    [shownLook(totem), getAcceptedLook(totem)].some((known) => Reflect.get(known, part) === itemId),
  )
