using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Settings
{
    public HashSet<PushNotification.MessageCategory> PushOff { get; set; } = [];
    /// <summary>Where notices would go, by kind of phone.</summary>
    public Dictionary<string, string> PushTokens { get; set; } = [];
    public Shop.AgeAuthType? AgeAuth { get; set; }
    public DateTime? AgeAuthExpiresAt { get; set; }
    public TeamRequirementData? ScoutWish { get; set; }
}
