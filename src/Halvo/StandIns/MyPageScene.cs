namespace Halvo;

public sealed class MyPageScene : SceneRoot
{
    public override bool clearHistory => true;
}
