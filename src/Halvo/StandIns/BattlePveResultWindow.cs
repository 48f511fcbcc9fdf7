using Halvo.Models.Data;

namespace Halvo;

public sealed class BattlePveResultWindow : SceneRoot
{
    BattlePveResultWindowParam param = null!;

    public override void InitWithParam(object sceneParam) => param = (BattlePveResultWindowParam)sceneParam;

    public override void StartScene()
    {
        base.StartScene();
        var result = param.pveResultInfoResponse;
        PlainResult.Show(Battle.ResultType.Win, [$"コイン：{result.gotCoin}", $"ソウル：{result.gotCommonSoul}"])
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetCancelButtonText("リトライ")
            .OnClickOkButton(() => BattleScene.instance?.RequestChangeToStoryScene(isCleared: true, isFirstTimeCleared: false))
            .OnClickCancelButton(() => BattleScene.instance?.Retry());
    }
}
