/*
 * Opens the window for missing stones with 1200 and 3000, finds both numbers among its texts and
 * declines.
 */
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Shop;

public sealed class StoneShortageTests : WidgetTest
{
    /// <summary>Both numbers stand there plainly, and whoever asked goes on when the player does not want any.</summary>
    [Fact]
    public void DecliningGoesOnAtOnce()
    {
        var manager = Managers.Get<GeneralPopupManager>();
        var completed = 0;
        StoneShortageCommonPopup.Open(1200, 3000, () => completed++);
        Frames(30);
        var content = World.FindAll<StoneShortageCommonPopup>().Single().Object;
        var texts = content.GetAllBelow<Text>().ConvertAll(text => text.Value);
        Assert.Contains("3000", texts);
        Assert.Contains("1200", texts);
        // The callback must not run while the window is still open.
        Assert.Equal(0, completed);
        // The content knows nothing of the button; it belongs to the popup above it. Once the
        // window is gone, the callback has run exactly once.
        Tap(content.GetAbove<GeneralPopup>()!.cancelButton);
        Wait(() => manager.popupCount == 0);
        Assert.Equal(1, completed);
    }
}
