import type { BackEnd } from '../server/back-end'

/** Somebody in the back end's world. */
export const getUserByName = ({ world }: BackEnd, name: string) => {
  const user = [...world.users.values()].find((one) => one.name === name)
  if (!user) throw new Error(`${name} is missing`)
  return user
}
