using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>The panel between main areas and the wipe on the way home, frame by frame; and the flashes of taps.</summary>
public sealed class TransitionStop : PlayerStop
{
    public override string Name => "transition";

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Root/List");

        visitor.Host.Pointer.Down(0, 300, 300);
        visitor.Strip("tap", 7, 1 / 30f, new Area(220, 220, 160, 160));
        visitor.Host.Pointer.Up(0, 300, 300);

        var wipe = Managers.Get<GeneralHeader>().backButtonTransition;
        wipe.PlayRtoL();
        visitor.Sheet("wipe", 3, Enumerable.Range(0, 6), _ => visitor.Host.Step(1 / 20f));
        wipe.PlayLtoR();
        visitor.Wait(0.2f);
        visitor.Sheet("unwipe", 3, Enumerable.Range(0, 6), _ => visitor.Host.Step(1 / 20f));

        // The second time the emblem is there at once.
        var transition = Managers.Get<ComicTransition>();
        var emblem = FactionData.LoadFactionEmblemAsync(null, 1, FactionData.FactionEmblemType.Size650x650Line);
        visitor.WaitUntil(() => emblem.IsCompleted, "the emblem");
        transition.Transition<NextStreet>();
        visitor.WaitUntil(() => World.Find<ComicBars>() is { Progress: > 0 }, "the first bar");
        visitor.Sheet("cover", 3, Enumerable.Range(0, 6), _ => visitor.Host.Step(1 / 30f));
        visitor.Wait(0.1f);
        visitor.Picture("covered");
        visitor.WaitUntil(() => World.Find<ComicBars>() is { Progress: > 1 }, "the way out");
        visitor.Sheet("uncover", 3, Enumerable.Range(0, 6), _ => visitor.Host.Step(1 / 20f));
    }
}
