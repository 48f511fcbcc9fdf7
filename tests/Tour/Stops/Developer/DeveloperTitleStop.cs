using Halvo;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>All that the device keeps is deleted on the title; the server knows the player again.</summary>
public sealed class DeveloperTitleStop : Stop
{
    public override string Name => "developer-title";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.ReturnToTitle();
        visitor.ToggleDeveloper();
        visitor.TapControl("タイトル", "サーバー一覧");
        visitor.Wait(0.3f);
        visitor.Picture("buttons");
        visitor.TapControl("データ削除");
        visitor.ToggleDeveloper();
        visitor.SkipToTitle();
        visitor.TapToStart();
        visitor.Await<MyPageTopScene>();
    }
}
