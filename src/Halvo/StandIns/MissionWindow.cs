using System;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

public sealed class MissionWindow : SceneRoot, ILinkTarget
{
    Param? param;

    public override void InitWithParam(object sceneParam) => param = sceneParam as Param;

    public override void StartScene()
    {
        base.StartScene();
        if (sceneManager.GetActiveScene<MyPageTopScene>()?.myPageResponse is { } home)
            MissionWindowState.Obtain().readUserMissionMaxId = home.latestUserMissionId;
        PopupUtil.ShowAlert("ミッション", "ミッションの一覧は、ただいま準備中です。").OnClose(() =>
        {
            sceneManager.RemoveScene<MissionWindow>();
            // Unknown: nothing has been received.
            param?.onClose?.Invoke(-1);
        });
    }

    /// <summary>The home has a mission button of its own, with its counters.</summary>
    public static object ReadLink(string? text, object? from)
    {
        if (ServiceLocator.Current.GetInstance<SceneManager>().GetActiveScene<MyPageTopScene>() is not { } home)
            return new Param(text switch { "normal" => 0, "weekly" => 2, "event" => 3, _ => 1 }, null);
        home.OnClickMissionButton();
        throw new OperationCanceledException();
    }

    public sealed record Param(int? tabType, Action<int>? onClose);
}
