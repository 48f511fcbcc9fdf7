using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Presents;

/// <summary>The present box: sorted, filtered, emptied. With the last present it closes by itself.</summary>
public sealed class PresentsStop : Stop
{
    public override string Name => "presents";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("PresentButton");
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("box");
        visitor.Tap("SortButton");
        visitor.Await<PresentBoxSortFilterPopupScene>();
        visitor.WaitForScreen();
        visitor.Picture("sort");
        visitor.Tap("SortCancelButton");
        visitor.WaitUntil(() => World.Find<PresentBoxSortFilterPopupScene>() == null, "the sorting closes");
        visitor.Tap("ReceiveAllButton");
        visitor.WaitUntil(() => World.Find<PresentBoxReceiveSuccessPopup>() != null, "the presents are taken");
        visitor.WaitForLoading();
        visitor.Wait(1);
    }
}
