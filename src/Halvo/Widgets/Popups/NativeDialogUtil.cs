using System;
using Engine;

namespace Halvo;

public static class NativeDialogUtil
{
    /// <summary>The game's page in the store, where players write reviews.</summary>
    public static void ShowStoreReview() => Phone.Static("StorePage").Call("ShowReviews");

    public static void ShowIOSReviewDialog() { }

    /// <summary>Whether the system is an iOS of at least that version. Its own version is read from a text such as "iPhone OS 10.3.1".</summary>
    public static bool CheckIOSVersion(Version targetVersion)
    {
        var parts = Device.SystemName.Replace("iPhone OS ", "").Replace("iOS ", "").Split('.');
        return parts.Length >= 2 && int.TryParse(parts[0], out var major) && int.TryParse(parts[1], out var minor)
            && new Version(major, minor) >= targetVersion;
    }
}
