/*
 * Switches on the finger moved by keys, steers its mark with the arrow keys over a button of the
 * home and presses Return, which has to open the war's screen.
 */
using Engine;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>A button of the game, found and pressed with the keyboard alone.</summary>
public sealed class DeveloperTouchStop : Stop
{
    public override string Name => "developer-touch";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("状態", "キーの指");
        var mark = DeveloperVisit.Find(World.Find<DeveloperOverlay>()!.manager.root, "x")!;
        Hold(visitor, Key.Right, () => mark.localLeftX > 850);
        Hold(visitor, Key.Down, () => mark.localTopY > 120);
        visitor.Wait(0.2f);
        visitor.Picture("mark");
        visitor.Host.Keys.Down(Key.Return);
        visitor.Wait(0.2f);
        visitor.Host.Keys.Up(Key.Return);
        visitor.WaitUntil(() => World.Find<FactionTopScene>() != null, "the war's screen");
        visitor.WaitForScreen();
    }

    /// <summary>
    /// The key has no fixed time: it stays down until the condition holds, so the mark comes to
    /// rest a little past the bound, not exactly on it.
    /// </summary>
    static void Hold(Visitor visitor, Key key, System.Func<bool> isThere)
    {
        visitor.Host.Keys.Down(key);
        visitor.WaitUntil(isThere, key.ToString());
        visitor.Host.Keys.Up(key);
        visitor.Wait(0.1f);
    }
}
