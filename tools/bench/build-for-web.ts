import { execFileSync } from 'node:child_process'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** The folder of a fresh web build, for the caller to remove. */
export const buildForWeb = (project: string) => {
  const folder = mkdtempSync(join(tmpdir(), 'tovra-bench-'))
  execFileSync('expo', ['export', '-p', 'web', '--output-dir', folder], { cwd: project, stdio: 'ignore' })
  return folder
}
