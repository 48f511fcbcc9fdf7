using Engine;

namespace Halvo;

/// <summary>A year on the line of the town's history.</summary>
public sealed class CitadelHistoryItem : Component
{
    const float RingRest = 0.6f;

    static readonly Color Red = Color.Parse("#E8174F");

    /// <summary>The piece of the line that leads here.</summary>
    [Layout] Image past = null!;

    [Layout] Image head = null!;
    [Layout] CanvasGroup headCanvas = null!;

    /// <summary>The ring around the year that is being told.</summary>
    [Layout] UiRect headCurrent = null!;

    /// <param name="enabled">Whether there is such a year at all.</param>
    public void SetPast(bool enabled) => Set(enabled, line: 1, Red, ring: false);

    public void SetCurrent(bool enabled) => Set(enabled, line: 1, Red, ring: true);

    public void SetFeature(bool enabled) => Set(enabled, line: 0, Color.White, ring: false);

    /// <summary>Draws the line up to this year.</summary>
    public Tween Play(double seconds) => past.FillTo(1, seconds);

    public Tween PlayHead()
    {
        head.Color = Red;
        ShowRing(true);
        return new Sequence()
            .Append(headCurrent.ScaleTo(1, 2 * Const.spf))
            .Append(headCurrent.ScaleTo(0, 8 * Const.spf))
            .Append(headCurrent.ScaleTo(RingRest, 2 * Const.spf));
    }

    public Tween LightOff(double seconds) => headCurrent.ScaleTo(0, seconds);

    void Set(bool enabled, float line, Color color, bool ring)
    {
        (past.Fill, head.Color, headCanvas.Alpha) = (enabled ? line : 0, color, enabled ? 1 : 0);
        ShowRing(enabled && ring);
    }

    void ShowRing(bool visible)
    {
        headCurrent.Object.Active = visible;
        headCurrent.LocalScale = new(RingRest, RingRest, 1);
    }
}
