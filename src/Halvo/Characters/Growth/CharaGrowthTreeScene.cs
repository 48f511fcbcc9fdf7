using System;
using Engine;

namespace Halvo;

/// <summary>The growth map of the character on whom the list works.</summary>
public sealed class CharaGrowthTreeScene : SceneRoot
{
    [Layout] GrowthTreeController controller = null!;

    public override void InitAsync(Action onComplete)
    {
        generalHeader.Setup(nameof(CharaGrowthTreeScene), GeneralHeader.DisplayType.Description).HideHeaderIcon();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, controller.OnClickBackButton);
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        controller.OnStartScene();
    }
}
