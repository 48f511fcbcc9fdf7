using Ardun.Practices.ServiceLocation;
using Halvo;

namespace Tour.Stops.App;

public sealed class NoticeStop : Stop
{
    public override string Name => "title-notifications";

    public override void Run(Visitor visitor)
    {
        var title = visitor.Await<TitleAnimation>();
        visitor.WaitUntil(() => title.currentCutName == TitleAnimation.Loop, "the title waits");
        var closed = false;
        Managers.Get<SceneManager>()
            .AddScene<TopNotificationDescriptionWindow>(sceneParam: new TopNotificationDescriptionWindow.Param(() => closed = true));
        visitor.Await<TopNotificationDescriptionWindow>();
        visitor.Wait(0.5f);
        visitor.Picture("open");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => closed, "the window closes");
    }
}
