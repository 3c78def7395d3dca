/*
 * Chooses the sentence that announces a membership grade from the old and the new grade.
 */
import { GRADE } from '@/service/user/user'
import type { GradeAlert } from '@/service/user/user'

/**
 * A grade without a name here gets no text.
 */
const names: Record<number, string> = { [GRADE.MEMBER]: '普通会员', [GRADE.SVIP]: 'SVIP会员' }

interface GradeText {
  reason?: string
  lead: string
  grade: string
  end?: string
}

/** Returns nothing for changes that show only a picture. */
export function gradeText({ oldGrade, newGrade }: GradeAlert): GradeText | undefined {
  const grade = names[newGrade]
  if (!grade) return
  if (newGrade <= oldGrade) return { lead: '您已成为', grade, end: '！' }
  // Reached only by a rise in grade; a rise to a named grade other than SVIP returns nothing.
  if (newGrade === GRADE.SVIP) {
    return { reason: '恭喜您，由于您已达到升级标准', lead: '现成功升为', grade }
  }
}
