/*
 * Joins the pack's manager to the scene: it readies the skill preview before the scene's own
 * initialization goes on, passes each result to the manager, and fades a cover away when the show
 * ends.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>A pack of cards is torn open, and its cards turn over one by one.</summary>
public sealed class GachaSkillAnimationScene : GachaAnimationScene
{
    [Layout] GachaSkillAnimationManager manager = null!;
    [Layout] SkillPreviewController skillPreviewTemplate = null!;

    /// <summary>Covers the change to the shelf.</summary>
    [Layout] Image screen = null!;

    /// <summary>
    /// The base initialization waits for the preview, so the first show can't begin without it.
    /// </summary>
    public override void InitAsync(Action onComplete) => manager.Init(skillPreviewTemplate).OnCompleted(_ => base.InitAsync(onComplete));

    protected override void OnCreate()
    {
        base.OnCreate();
        manager.onComplete += OnCompleteAnimation;
    }

    protected override void PlayShow()
    {
        screen.Object.Active = false;
        manager.Setup(_result);
        manager.Play();
    }

    protected override void OnCompleteAnimation()
    {
        screen.Object.Active = true;
        screen.Color = screen.Color with { A = 1 };
        // The fade runs on while the base call below already plays the result scene beneath it.
        screen.FadeTo(0, 0.25).OnComplete(() => screen.Object.Active = false);
        base.OnCompleteAnimation();
    }

    protected override void OnDestroy()
    {
        manager.Dispose();
        manager.onComplete -= OnCompleteAnimation;
        base.OnDestroy();
    }
}
