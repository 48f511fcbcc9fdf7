/*
 * Hands both forms to Debug.Assert; the one without a condition passes false, so each call counts
 * as a failure.
 */
namespace Halvo.Util;

/// <summary>Reports what must never happen.</summary>
public static class ErrorUtil
{
    public static void AssertPopup(bool condition, string message) => Debug.Assert(condition, message);

    public static void AssertPopup(string message) => Debug.Assert(false, message);
}
