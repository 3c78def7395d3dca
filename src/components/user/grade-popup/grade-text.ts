import type { GradeAlert } from '@/service/user/user'

const names: Record<number, string> = { 10: '普通会员', 20: 'SVIP会员' }

interface GradeText {
  reason?: string
  lead: string
  grade: string
  end?: string
}

/** Some changes have no words, only their picture. */
export function gradeText({ oldGrade, newGrade }: GradeAlert): GradeText | undefined {
  const grade = names[newGrade]
  if (!grade) return
  if (newGrade <= oldGrade) return { lead: '您已成为', grade, end: '！' }
  if (newGrade === 20) {
    return { reason: '恭喜您，由于您已达到升级标准', lead: '现成功升为', grade }
  }
}
