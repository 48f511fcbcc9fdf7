using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>One line, three steps that slam in, one line more: all that must be known before the first fight.</summary>
public sealed class LessonFilm : BaseScript
{
    const double Frame = Const.spf;

    static readonly string[] _soundNames = ["se_passing", "se_skill_charge_4", "se_dialogue_long"];

    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] UiRect balloonRoot = null!;

    /// <summary>A line is a picture that fills from its beginning.</summary>
    [Layout] Image battleText = null!;
    [Layout] List<Sprite> battleTextSpritesBefore = [];
    [Layout] List<Sprite> battleTextSpritesAfter = [];
    [Layout] List<Image> steps = [];
    [Layout] SceneObject nextCursor = null!;
    [Layout] HalvoTransitionFire transitionFire = null!;

    [Inject] TutorialManager guide = null!;

    bool _clickWait;
    bool _hasSounds;

    public Operation Prepare()
    {
        guide.SetupTutorialSkip(null, null, GoHome);
        characterShowHide.HideImmediately();
        balloonRoot.LocalScale = new(0, 0, 1);
        nextCursor.Active = transitionFire.Object.Active = false;
        foreach (var step in steps) step.Object.Active = false;
        var loads = new List<Operation> { characterImage.SetupByNpcId(TutorialCharacter.GuideNpcId).OnCompleted(_ => characterImage.SetFaceType(Npc.FacialExpressionType.Happy)) };
        if (!_hasSounds && SoundManager.Current is { } sounds) loads.Add(sounds.LoadManually(_soundNames));
        _hasSounds = true;
        return Operation.WaitAll(loads);
    }

    public void Play(Action onEnd) => StartRoutine(CoPlay(onEnd));

    public void Tap()
    {
        if (!_clickWait) return;
        _clickWait = false;
        SoundData.Play(SoundData.ButtonSe.Back);
    }

    [Layout] void OnClickTutorialSkipButton() => guide.SkipTutorial();

    protected override void OnDestroy()
    {
        if (_hasSounds) SoundManager.Current?.UnloadManually(_soundNames);
    }

    IEnumerator CoPlay(Action onEnd)
    {
        yield return new WaitSeconds(0.3f);
        yield return characterShowHide.Show();
        yield return balloonRoot.ScaleTo(1, 5 * Frame).Ease(Ease.OutBack);
        foreach (var line in battleTextSpritesBefore) yield return CoSay(line);
        foreach (var step in steps)
        {
            step.Rect.LocalScale = new(1.5f, 1.5f, 1);
            step.Object.Active = true;
            // The last one is the blow.
            BaseScene.PlaySe(_soundNames[step == steps[^1] ? 1 : 0]);
            yield return step.Rect.ScaleTo(1, 4 * Frame).Ease(Ease.InCubic);
            yield return new WaitSeconds(0.35f);
        }
        foreach (var line in battleTextSpritesAfter) yield return CoSay(line);
        // Whoever is being asked whether to leave decides first.
        while (guide.isProgressTutorialSkip) yield return null;
        if (guide.hasSkippedTutorial) yield break;
        transitionFire.Burn(onEnd);
    }

    IEnumerator CoSay(Sprite line)
    {
        battleText.Sprite = line;
        battleText.Fill = 0;
        BaseScene.PlaySe(_soundNames[2]);
        yield return Tweens.To(() => battleText.Fill, value => battleText.Fill = value, 1f, 8 * Frame);
        BaseScene.StopSe(_soundNames[2]);
        _clickWait = nextCursor.Active = true;
        while (_clickWait) yield return null;
        nextCursor.Active = false;
    }

    static void GoHome() => Services.Get<UserService>().Userinfo().OnCompleted(static _ =>
        Managers.Get<SceneManager>().ChangeScene<MyPageScene>());
}
