using Engine;

namespace Halvo;

/// <summary>An area that is not built yet: its name, the ways back, and one honest line.</summary>
public abstract class UnbuiltScene : SceneRoot
{
    [Layout] string title = "";

    /// <summary>The screen has no music of its own: what plays goes on.</summary>
    [Layout] bool keepsMusic = false;

    /// <summary>The parameter says how to open it, which makes no difference yet.</summary>
    public override void InitWithParam(object sceneParam) { }

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
        if (!keepsMusic) SoundData.PlayBgm(GetType());
        generalHeader.Setup(GetType().Name, GeneralHeader.DisplayType.CoinAndStone).HideHeaderIcon().ShowHeaderTitle(title).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
    }
}
