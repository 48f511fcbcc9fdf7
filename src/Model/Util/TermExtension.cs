/*
 * Tells whether Now lies within a term, through Between.
 */
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo.Util;

public static class TermExtension
{
    public static bool IsOpen(this Term term) => DateTimeUtil.Now.Between(term.startAt, term.endAt);
}
