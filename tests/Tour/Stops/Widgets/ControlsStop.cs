using Engine;
using Halvo;

namespace Tour.Stops.Widgets;

/// <summary>Tabs, boxes to tick, arrows, numbers, and pictures in other shapes than their own.</summary>
public sealed class ControlsStop : WidgetStop
{
    public override string Name => "buttons-controls";

    protected override void Show(Visitor visitor)
    {
        var page = visitor.Show("Widgets/Controls");
        foreach (var tab in page.GetAllBelow<TabButton>()) tab.SetHighlighted(tab.Name == "chosen");
        foreach (var box in page.GetAllBelow<CheckBox>())
        {
            if (box.Name == "on") visitor.Tap(box.Object);
            if (box.Name == "off") box.SetInteractable(false);
        }
        page.GetBelow<ScrollBar>()!.Size = 0.4f;
        visitor.Wait(0.2f);
    }
}
