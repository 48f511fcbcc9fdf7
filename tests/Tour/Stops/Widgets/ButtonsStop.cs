/*
 * Shows a page of buttons, disables those named "off", and drives the one named "held" through
 * press, release and a second press, with the pointer itself instead of a tap so that the frames
 * between can be taken.
 */
using Engine;
using Halvo;

namespace Tour.Stops.Widgets;

/// <summary>All plates: at rest, held, out of use. Then one that is tapped, frame by frame.</summary>
public sealed class ButtonsStop : WidgetStop
{
    public override string Name => "buttons";

    protected override void Show(Visitor visitor)
    {
        var page = visitor.Show("Widgets/Buttons");
        foreach (var button in page.GetAllBelow<ButtonBase>())
            if (button.Name == "off") button.SetInteractable(false);
        var held = Visitor.Find("held")!;
        var place = PointerScript.PlaceOf(held);
        visitor.Host.Pointer.Down(0, place.X, place.Y);
        visitor.Host.Step(1 / 60f);
        // The area is 290 by 100 with the pointer's place in its middle.
        visitor.Strip("press", 5, 1 / 60f, new Area(place.X - 145, place.Y - 50, 290, 100));
        visitor.Host.Pointer.Up(0, place.X, place.Y);
        visitor.Host.Step(1 / 60f);
        visitor.Strip("release", 9, 1 / 60f, new Area(place.X - 145, place.Y - 50, 290, 100));
        // Pressed again and not released, so the stop ends with the button held.
        visitor.Host.Pointer.Down(0, place.X, place.Y);
        visitor.Wait(0.3f);
    }
}
