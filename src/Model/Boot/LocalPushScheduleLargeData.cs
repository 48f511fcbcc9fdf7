/*
 * Holds the time, text and category of one local notification, and compares by all of them so that
 * equal schedules can be recognised.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>A notification that the device raises by itself.</summary>
public class LocalPushScheduleLargeData : IEquatable<LocalPushScheduleLargeData>
{
    public DateTime executeAt { get; set; }
    public string message { get; set; }
    public int pushNotificationMessageCategory { get; set; }
    public int pushNotificationMessageType { get; set; }

    /// <summary>
    /// A difference in any one value, even the time alone, makes two schedules unequal.
    /// </summary>
    public bool Equals(LocalPushScheduleLargeData? other) => other is not null && executeAt == other.executeAt && message == other.message
        && pushNotificationMessageCategory == other.pushNotificationMessageCategory
        && pushNotificationMessageType == other.pushNotificationMessageType;

    public override bool Equals(object? obj) => Equals(obj as LocalPushScheduleLargeData);

    /// <summary>
    /// Must use the same values as Equals; changing one while the schedule sits in a hash set makes
    /// it unfindable.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(executeAt, message, pushNotificationMessageCategory, pushNotificationMessageType);
}
