import type { BackEnd } from '../server/back-end'

/** Returns the user with this name from the stand-in server. */
export const getUserByName = ({ world }: BackEnd, name: string) => {
  const user = [...world.users.values()].find((one) => one.name === name)
  if (!user) throw new Error(`${name} is missing`)
  return user
}
