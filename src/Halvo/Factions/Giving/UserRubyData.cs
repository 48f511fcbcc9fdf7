using System;

namespace Halvo;

/// <summary>What the player has given on the screen and what the server knows of it. One account for a whole visit to the war.</summary>
public sealed class UserRubyData(int havingRubyAmount, int enhanceRemainingCount, DateTime? nextEnhanceResetAt)
{
    /// <summary>As the server last said.</summary>
    public int havingRubyAmount { get; set; } = havingRubyAmount;

    /// <summary>What spots may still get before the next reset, as the server last said.</summary>
    public int enhanceRemainingCount { get; set; } = enhanceRemainingCount;

    public DateTime? nextEnhanceResetAt { get; set; } = nextEnhanceResetAt;

    /// <summary>Given, not sent yet.</summary>
    public int temporaryRuby { get; set; }

    /// <summary>On its way.</summary>
    public int sendingRuby { get; set; }

    /// <summary>What was waiting when it was last looked at.</summary>
    public int prevTemporaryRuby { get; set; }

    public int shownRuby => havingRubyAmount - GetConsumeRuby();

    public int shownRemainingCount => enhanceRemainingCount - GetConsumeRuby();

    public int GetConsumeRuby() => temporaryRuby + sendingRuby;
}
