import { reloadAppAsync } from 'expo'

export const restartApplication = () => {
  reloadAppAsync('restart after an error')
}
