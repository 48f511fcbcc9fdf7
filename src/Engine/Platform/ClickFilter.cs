namespace Engine;

/// <summary>Some window managers hand a short click on twice, and worn buttons bounce. No hand clicks again as fast as that.</summary>
sealed class ClickFilter
{
    const ulong LeastPause = 20_000_000;

    ulong? released;
    ulong pressed;
    bool isIgnoring;

    /// <param name="time">In nanoseconds.</param>
    public bool Takes(bool isDown, ulong time)
    {
        if (isDown) isIgnoring = released is { } before && time - before < LeastPause;
        if (isIgnoring) return false;
        if (isDown) pressed = time;
        else released = time;
        return true;
    }

    /// <summary>A whole click has come since then: a second copy may be on its way.</summary>
    public bool MayRepeat(ulong since) => pressed >= since && released >= pressed;
}
