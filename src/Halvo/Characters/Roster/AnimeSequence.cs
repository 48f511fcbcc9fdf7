using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Pieces of a row that fly in together from the right.</summary>
public sealed class AnimeSequence
{
    const float Way = 1136;

    [Layout] UiRect[] items = [];

    float[]? places;

    public void Hide()
    {
        places ??= [.. items.Select(static item => item.X)];
        for (var i = 0; i < items.Length; i++) items[i].X = places[i] + Way;
    }

    /// <summary>After <see cref="Hide"/>.</summary>
    public Sequence Show(double duration)
    {
        var flight = new Sequence();
        for (var i = 0; i < items.Length; i++) flight.Insert(0, items[i].MoveXTo(places![i], duration));
        return flight;
    }
}
