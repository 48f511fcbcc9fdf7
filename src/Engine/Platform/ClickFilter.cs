using System.Numerics;

namespace Engine;

/// <summary>Some window managers hand a short click on twice, and worn buttons bounce. No hand clicks on the same place again as fast as that.</summary>
sealed class ClickFilter
{
    const ulong LeastPause = 20_000_000;

    /// <summary>In pixels; what lies farther away has been aimed at.</summary>
    const float Reach = 4;

    ulong? released;
    Vector2 place;
    ulong pressed;
    bool isIgnoring;

    /// <param name="time">In nanoseconds.</param>
    public bool Takes(bool isDown, ulong time, Vector2 position)
    {
        if (isDown) isIgnoring = released is { } before && time - before < LeastPause && Vector2.Distance(position, place) <= Reach;
        if (isIgnoring) return false;
        if (isDown) pressed = time;
        else (released, place) = (time, position);
        return true;
    }

    /// <summary>A whole click has come since then: a second copy may be on its way.</summary>
    public bool MayRepeat(ulong since) => pressed >= since && released >= pressed;
}
