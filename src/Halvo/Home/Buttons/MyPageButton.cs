using Engine;

namespace Halvo;

/// <summary>Leads to one of the main areas.</summary>
public sealed class MyPageButton : MyPageButtonBase
{
    [Layout] Type type = Type.Story;

    /// <summary>Full class name of the screen.</summary>
    [Layout, ClassName(typeof(SceneRoot))] string sceneName = "";

    [Layout] string param = "";

    public enum Type
    {
        Story = 0,
        Item = 1,
        Character = 2,
    }

    public Type buttonType => type;

    protected override void OnClickButtonAnimationComplete()
    {
        if (sceneName != "") comicTransition.Transition(sceneName, param == "" ? null : param);
    }
}
