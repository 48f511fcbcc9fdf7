namespace Halvo;

public sealed class CharaGrowthTreeScene : SceneRoot
{
    public override void StartScene()
    {
        base.StartScene();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, () =>
            sceneManager.GetActiveScene<CharaTopScene>()?.OnCloseChildScene(() => sceneManager.RemoveScene<CharaGrowthTreeScene>(), CharaTopList.Mode.Status));
    }
}
