using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The growth map of the character on whom the list works.</summary>
public sealed class CharaGrowthTreeScene : SceneRoot
{
    static readonly string[] _soundNames =
    [
        "se_release_skill", "se_release_ablity", "se_limit_break", "se_limit_break_star", "se_limit_break_light", "se_limit_break_star_off",
        "jingle_ability_up", "jingle_get_skill", "jingle_character_awakening",
    ];

    [Layout] GrowthTreeController controller = null!;

    public override void InitAsync(Action onComplete)
    {
        generalHeader.Setup(nameof(CharaGrowthTreeScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().AskBeforeHome(CharaTopScene.AskBeforeLeaving);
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

    protected override IEnumerable<string> GetSoundNames() => _soundNames;
}
