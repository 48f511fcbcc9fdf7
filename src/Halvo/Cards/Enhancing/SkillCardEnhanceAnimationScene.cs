using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Stays loaded after its first use, hidden.</summary>
public sealed class SkillCardEnhanceAnimationScene : SceneRoot
{
    static readonly string[] _soundNames = ["se_skillcard_open", "se_skillcard_item_gathered", "se_skillcard_up", "jingle_skill_levelup"];

    [Layout] SkillCardEnhanceAnimationManager _manager = null!;

    SkillCardEnhanceAnimationManager.Param _param = null!;
    Action? _onFinish;

    /// <summary>The card below takes the key.</summary>
    public override bool isIgnoredBackButtonTarget => true;

    static SkillCardEnhanceAnimationScene? Loaded => Managers.Get<SceneManager>().GetActiveScene<SkillCardEnhanceAnimationScene>();

    public static void Prepare() => Loaded?._manager.Prepare();

    /// <param name="skillBefore">The card as it was.</param>
    /// <param name="skillAfter">The card as it is.</param>
    /// <param name="materialParams">What was consumed.</param>
    /// <param name="isLevelMax">The new level is the last one.</param>
    /// <param name="onFinish">Told once, skipped or not.</param>
    /// <param name="onAddScene">The animation is there.</param>
    public static void Play(SkillCardData skillBefore, SkillCardData skillAfter, List<SkillCardEnhanceAnimationMaterial.Param> materialParams, bool isLevelMax, Action? onFinish, Action? onAddScene)
    {
        var param = new SkillCardEnhanceAnimationManager.Param(skillBefore, skillAfter, isLevelMax, materialParams);
        if (Loaded is not { } scene)
        {
            Managers.Get<SceneManager>().AddScene<SkillCardEnhanceAnimationScene>(onAddScene, new Param(param, onFinish));
            return;
        }
        onAddScene?.Invoke();
        (scene._param, scene._onFinish) = (param, onFinish);
        scene.PlayInternal();
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        (_param, _onFinish) = (Param)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        PlayInternal();
    }

    protected override void Init()
    {
        base.Init();
        _manager.Hide();
    }

    protected override IEnumerable<string> GetSoundNames() => _soundNames;

    void PlayInternal()
    {
        _manager.Setup(_param);
        _manager.Play(() =>
        {
            _manager.Hide();
            _onFinish?.Invoke();
        });
    }

    public sealed record Param(SkillCardEnhanceAnimationManager.Param animationParam, Action? onFinish);
}
