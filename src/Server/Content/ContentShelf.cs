using System;
using System.Collections.Generic;
using Ardun.Util;
using Engine;

namespace Halvo.Server;

/// <summary>The documents under static/, looked up by their address. Compressed ones are made at their first use.</summary>
sealed class ContentShelf(SecretSettings secrets, Clock clock)
{
    const int Build = 1;

    readonly Dictionary<string, byte[]> documents = [];

    public int BundleVersion => Build;

    /// <summary>Changes once a week: the dates of the master rows are counted from its Monday.</summary>
    public int ClientDataVersion => Build * 1000 + Clock.GameWeek(clock.Now).Subtract(new DateTime(2024, 1, 1)).Days / 7 % 1000;
}
