using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Root;

/// <summary>The player's emblem in the bar leads to its editor, and from there the way back to a home that is all there.</summary>
public sealed class EmblemStop : Stop
{
    public override string Name => "header-emblem";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Wait(1);
        visitor.Tap("symbolButton");
        visitor.Await<SymbolScene>();
        visitor.WaitForScreen();
        visitor.Wait(0.5f);
        visitor.Picture("editor");
        visitor.Tap("back/button/ButtonBase");
        visitor.Await<MyPageTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "the home");
        visitor.Wait(1);
    }
}
