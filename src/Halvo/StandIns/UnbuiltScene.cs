using Engine;

namespace Halvo;

/// <summary>An area that is not built yet: its name, the ways back, and one honest line.</summary>
public abstract class UnbuiltScene : SceneRoot
{
    [Layout] string title = "";

    /// <summary>The parameter says how to open it, which makes no difference yet.</summary>
    public override void InitWithParam(object sceneParam) { }

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
        if (music != null || playsFactionMusic) SoundData.PlayBgm(GetType());
        generalHeader.Setup(GetType().Name, GeneralHeader.DisplayType.CoinAndStone).HideHeaderIcon().ShowHeaderTitle(title).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
    }
}
