using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleResultWindow : SceneRoot, IBattleResultWindow
{
    BattleResultWindowParam param = null!;

    public override void InitWithParam(object sceneParam) => param = (BattleResultWindowParam)sceneParam;

    public void Show() => PlainResult.Show(param.response.resultType, [$"獲得スコア：{param.response.acquiredScore}"]).OnClose(() => param.proceedManager.RequestChangeScene<MyPageScene>(null));

    public void OnConnectionClose() { }
}
