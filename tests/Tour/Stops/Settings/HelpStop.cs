using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Settings;

/// <summary>A question of another subject, opened by the one who asked for it, and one that is tapped.</summary>
public sealed class HelpStop : Stop
{
    public override string Name => "help";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        Ask(visitor, "125011");
        visitor.Picture("arena");
        Managers.Get<SceneManager>().ChangeScene<MyPageScene>();
        visitor.Await<MyPageTopScene>();
        visitor.WaitForScreen();
        Ask(visitor, "122012");
        visitor.Picture("asked");
        visitor.Tap(World.FindAll<HelpListItem>().Last().Object);
        visitor.Wait(1);
    }

    static void Ask(Visitor visitor, string page)
    {
        HalvoSceneChanger.Instance.ChangeScene<HelpTopScene>(page, null, null);
        visitor.Await<HelpTopScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
    }
}
