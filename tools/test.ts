import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { ensureBrowser } from './browser'

/** This file runs all checks. They have to pass before a change is merged. */
const folder = mkdtempSync(join(tmpdir(), 'tovra-test-'))
/** Environment variables that switch off Expo's telemetry and network requests. */
const quietExpo = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }
const total = { passed: 0, failed: 0 }

const add = (passed: number, failed: number) => {
  total.passed += passed
  total.failed += failed
}

const run = (title: string, command: string, args: string[], env: Record<string, string> = {}) => {
  console.log(`\n── ${title}`)
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, ...quietExpo, ...env } })
  return status === 0
}

const check = (title: string, command: string, ...args: string[]) => {
  const isFine = run(title, command, args)
  add(isFine ? 1 : 0, isFine ? 0 : 1)
  return isFine
}

/**
 * Adds the numbers from the report of a test tool. If there is no report, the tool has crashed, which counts as one
 * failure.
 */
const addReport = (isFine: boolean, file: string, count: (report: Record<string, unknown>) => [unknown, unknown]) => {
  try {
    const [passed, failed] = count(JSON.parse(readFileSync(file, 'utf8')))
    add(Number(passed), Number(failed) || (isFine ? 0 : 1))
  } catch {
    add(0, 1)
  }
}

check('Types', 'tsc', '-p', '.')
check('Types of the phones for tests', 'tsc', '-p', 'tests/phone/host')
check('Lint', 'biome', 'check', '.')

const logic = join(folder, 'logic.json')
const isLogicFine = run('Logic', 'vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile=${logic}`])
addReport(isLogicFine, logic, ({ numPassedTests, numFailedTests }) => [numPassedTests, numFailedTests])

check('Phone bundles', 'expo', 'export', '-p', 'ios', '-p', 'android', '--output-dir', join(folder, 'phones'))
const arePhonesBuilt = check('Phones for tests', 'tsx', 'tests/phone/build.ts')
if (check('Web build', 'npm', 'run', 'build:web') && arePhonesBuilt) {
  ensureBrowser()
  const browser = join(folder, 'browser.json')
  const isBrowserFine = run('Browser and phones', 'playwright', ['test', '--reporter=list,json'], {
    PLAYWRIGHT_JSON_OUTPUT_NAME: browser,
  })
  addReport(isBrowserFine, browser, ({ stats }) => {
    const { expected, flaky, unexpected } = stats as Record<string, number>
    return [(expected ?? 0) + (flaky ?? 0), unexpected]
  })
}

console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exitCode = total.failed > 0 ? 1 : 0
