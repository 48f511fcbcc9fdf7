using System.Numerics;
using Halvo;

namespace Tour.Stops.Presentation;

/// <summary>Figures on a screen, between the canvas behind them and the one before them; the last one is out.</summary>
public sealed class MembersStop : SampleStop
{
    public override string Name => "avatars-members";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        visitor.Show("Presentation/Members");
        foreach (var (place, hero) in new[] { ("one", Cast.Ren), ("two", Cast.Momo), ("three", Cast.Gou) })
        {
            var figure = Cast.Add(visitor, Cast.Look(hero), 0, 0, 1);
            figure.Object.SetParent(Visitor.Find(place));
            figure.Object.Placement.LocalPosition = new Vector3(0, -160, 0);
            figure.Object.Placement.LocalScale = new Vector3(190, 190, 1);
            figure.sortingOrder = 10;
            figure.PlayEmoticon(new EmoticonType(EmoticonType.Category.MultiPlayer, 1));
            if (hero == Cast.Gou) figure.OnUnhighlight();
        }
        visitor.Wait(0.5f);
    }
}
