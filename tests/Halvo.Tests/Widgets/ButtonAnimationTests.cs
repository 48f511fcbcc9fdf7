using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class ButtonAnimationTests : WidgetTest
{
    [Fact]
    public void A_button_gives_way_under_the_finger_and_tells_its_owner()
    {
        var place = Area("Button", 0, 0);
        var button = place.Add<ButtonAnimation>();
        CompositionBuilder.Build(button, Composition.Parse("press", "size 100,60\ncut tap 30+7\ncut down 89+3\ncut up 104+6\n\ngroup button\n  scale 0:100 89:100 91:80 104:80 109:100\n"));
        var told = "";
        (button.onDown, button.onUp, button.onClick) = (() => told += "down ", () => told += "up ", () => told += "click");
        Down(place);
        Frames(20);
        Assert.Equal(0.8f, place.Placement.LocalScale.X, 0.01f);
        Up(place);
        Frames(30);
        Assert.Equal(1, place.Placement.LocalScale.X, 0.01f);
        Assert.Equal("down up click", told);
    }
}
