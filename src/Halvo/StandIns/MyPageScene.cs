namespace Halvo;

public sealed class MyPageScene : SceneRoot
{
    public override bool clearHistory => true;

    public override void StartScene()
    {
        base.StartScene();
        if (generalHeader.backButtonTransition.isDisplayedRtoL) generalHeader.backButtonTransition.PlayLtoR();
    }
}
