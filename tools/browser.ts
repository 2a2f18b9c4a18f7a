import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const macApplications = ['Chromium', 'Google Chrome'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`)

/**
 * Returns the path of Chromium or Chrome, or undefined. The environment variable CHROMIUM_PATH can set another path.
 */
export const findBrowser = () => {
  const folders = String(process.env.PATH).split(delimiter)
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)))
  return [process.env.CHROMIUM_PATH ?? '', ...onPath, ...macApplications].find((path) => path && existsSync(path))
}

/** Installs Chromium if there is no browser. Tries the Debian package first, and then Playwright's download. */
export const ensureBrowser = () => {
  const run = (command: string, ...args: string[]) => spawnSync(command, args, { stdio: 'inherit' }).status === 0
  if (findBrowser()) return
  const isInstalled = run('apt-get', 'update') && run('apt-get', 'install', '-y', 'chromium')
  if (!isInstalled) run('playwright', 'install', 'chromium') // if this fails, too, the browser tests fail
}
