using System.Globalization;

namespace Halvo.Models.Data;

internal static class GachaOdds
{
    /// <summary>A chance in percent; 0 for an unreadable one.</summary>
    internal static float Read(string odds)
    {
        var isRead = float.TryParse(odds, NumberStyles.Float, CultureInfo.InvariantCulture, out var percent);
        Debug.Assert(isRead, "oddsのTryParseに失敗しました");
        return isRead ? percent : 0;
    }
}
