using Engine;

namespace Halvo;

/// <summary>The whole content of the game, one kind at a time.</summary>
public sealed class DebugCheckAssetScene : DeveloperScene
{
    [Layout] DebugCheckAssetMenu menu = null!;

    DebugCheckAssetSceneParam _param = new(DebugType.SoundData, true);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (DebugCheckAssetSceneParam)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
        menu.Setup(_param);
    }
}
