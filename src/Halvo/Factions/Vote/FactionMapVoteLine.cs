using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A bent line from a row of the list to its spot on the map.</summary>
public sealed class FactionMapVoteLine : BaseScript
{
    const double Seconds = 0.1;
    const float Crank = 34, Ring = 104;

    [Layout] UiRect first = null!;
    [Layout] UiRect second = null!;

    Sequence? _drawing;

    /// <param name="from">In the world, as the other end.</param>
    public Sequence Draw(Vector3 from, Vector3 to)
    {
        Hide();
        var start = Flat(from);
        var bend = start - new Vector2(Crank, 0);
        var end = Flat(to);
        // It ends at the ring around the spot.
        end += Vector2.Normalize(bend - end) * Math.Min(Ring, Vector2.Distance(bend, end));
        Lay(first, start, bend);
        Lay(second, bend, end);
        var rest = Vector2.Distance(bend, end);
        return _drawing = new Sequence().Append(first.WidthTo(Crank, Seconds * Crank / (Crank + rest))).Append(second.WidthTo(rest, Seconds * rest / (Crank + rest)));
    }

    public void Hide()
    {
        _drawing?.Kill();
        _drawing = null;
        first.Width = second.Width = 0;
    }

    protected override void Init()
    {
        base.Init();
        Hide();
    }

    Vector2 Flat(Vector3 place)
    {
        var local = Rect.Placement.ToLocal(place);
        return new(local.X, local.Y);
    }

    static void Lay(UiRect leg, Vector2 from, Vector2 to)
    {
        leg.AnchoredPosition = from;
        leg.Angles = new(0, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI);
    }
}
