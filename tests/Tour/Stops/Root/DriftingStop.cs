using Engine;
using Halvo;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>The ground behind menus on its way, and as it fades.</summary>
public sealed class DriftingStop : WidgetStop
{
    public override string Name => "drifting";

    protected override void Show(Visitor visitor)
    {
        var ground = visitor.Show("Root/LoopingBackground").Get<LoopingBackground>()!;
        visitor.Strip("way", 4, 14, new Area(0, 200, 568, 240));
        ground.Hide(0.5f);
        visitor.Strip("fade", 4, 0.2f, new Area(0, 200, 568, 240));
        ground.Show(0);
        visitor.Wait(0.1f);
    }
}
