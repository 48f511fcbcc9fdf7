namespace Halvo;

public sealed class ArenaResultWindow : SceneRoot, IBattleResultWindow
{
    ArenaResultWindowParam param = null!;

    public override void InitWithParam(object sceneParam) => param = (ArenaResultWindowParam)sceneParam;

    public void Show() => PlainResult.Show(param.response.resultType, [$"今シーズンの勝利数：{param.response.seasonBattleWinCount}"]).OnClose(() => param.proceedManager.RequestChangeScene<MyPageScene>(null));

    public void OnConnectionClose() { }
}
