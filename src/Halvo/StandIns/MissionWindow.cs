using System;

namespace Halvo;

public sealed class MissionWindow : SceneRoot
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

    public sealed record Param(int? tabType, Action<int>? onClose);
}
