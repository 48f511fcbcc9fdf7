using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Every skill and every motion on a board, under any conditions. The search finds what belongs together.</summary>
public sealed class DebugSkillScene : SceneRoot
{
    [Layout] DebugSkillStage stage = null!;
    [Layout] DebugSkillModeController modes = null!;
    [Layout] DebugMasterSearchController search = null!;
    [Layout] DebugMotionItemList motions = null!;

    SkillData? _skill;

    public DebugSkillStage skillStage => stage;

    public override void InitAsync(Action onComplete) => stage.Create().OnCompleted(_ => base.InitAsync(onComplete));

    public override void StartScene()
    {
        base.StartScene();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
        stage.Arrange(modes.modeData);
        modes.onSkillModeChanged = _ => Play();
        search.Setup(Choose);
        motions.Setup(stage.motions, name => stage.PlayMotion(name, modes.modeData));
    }

    /// <summary>A pattern shows the motion of its blow.</summary>
    void Choose(DebugMasterSearchResultItemParam row)
    {
        if (row.motionPatternData is { } pattern) stage.PlayMotion(pattern.GetImpactMotionName(), modes.modeData);
        if (row.skillData == null) return;
        _skill = row.skillData;
        Play();
    }

    void Play()
    {
        if (_skill == null) stage.Arrange(modes.modeData);
        else stage.Play(_skill, modes.modeData);
    }
}
