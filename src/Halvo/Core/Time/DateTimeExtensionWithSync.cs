/*
 * Lets a DateTime be asked directly how it lies to SyncTime.now; the methods only forward, so
 * their answers move with SyncTime.Update.
 */
using System;

namespace Halvo.SyncTimeUtil;

/// <summary>Measures a time against the game's clock.</summary>
public static class DateTimeExtensionWithSync
{
    public static float SecondsUntil(this DateTime self) => SyncTime.SecondsUntil(self);

    public static float SecondsSince(this DateTime self) => SyncTime.SecondsSince(self);

    public static bool IsFuture(this DateTime self) => SyncTime.IsFuture(self);

    public static bool IsPast(this DateTime self) => SyncTime.IsPast(self);
}
