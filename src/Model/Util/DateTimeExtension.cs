using System;

namespace Halvo.Util;

public static partial class DateTimeExtension
{
    /// <summary>Open from the start until the whole second of the end has passed.</summary>
    public static bool Between(this DateTime self, DateTime startAt, DateTime endAt) => startAt <= self && self < endAt.AddSeconds(1);

    public static float Diff(this DateTime self, DateTime a) => (float)(self - a).TotalSeconds;
}
