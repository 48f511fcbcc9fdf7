namespace Engine;

/// <summary>Some window managers hand a short click on twice, and worn buttons bounce. No hand clicks again as fast as that.</summary>
sealed class ClickFilter
{
    const ulong LeastPause = 20_000_000;

    ulong? released;
    bool isIgnoring;

    /// <param name="time">In nanoseconds.</param>
    public bool Takes(bool isDown, ulong time)
    {
        if (isDown) isIgnoring = released is { } before && time - before < LeastPause;
        else if (!isIgnoring) released = time;
        return !isIgnoring;
    }
}
