using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Five lanterns over the alley: one more burns after each milestone of the first evening, until the arena opens.</summary>
public sealed class TutorialProgressWindow : BaseScript, IUiComponent
{
    const double Frame = Const.spf;
    const int ArenaOpens = 4, AllDone = 5;

    static readonly int[] milestones =
        [TutorialUtil.ShownBattleMovie, TutorialUtil.CleardBattle1_1, TutorialUtil.CleardBattle1_2, TutorialUtil.Read1_3, TutorialUtil.ArenaStart, TutorialUtil.StartupComplete];

    static readonly string[] _soundNames = ["se_skillcard_open", "se_gear_gage", "se_skillcard_up"];

    [Layout] PopupController popupController = null!;
    [Layout] List<TutorialProgressWindowIconBase> icons = [];

    /// <summary>What stands before the number.</summary>
    [Layout] WhiteoutImage textCountDown = null!;
    [Layout] WhiteoutImage countNumber = null!;
    [Layout] List<Sprite> countNumberSprite = [];
    [Layout] WhiteoutImage textArena = null!;
    [Layout] WhiteoutImage textComplete = null!;
    [Layout] WhiteoutImage balloonComplete = null!;
    [Layout] SceneObject tutorialSkipButtonRoot = null!;

    /// <summary>Keeps touches away from the screen below, but not from the popup that asks for the player's name.</summary>
    [Layout] SceneObject ground = null!;

    /// <summary>He stands there alone until the others have come.</summary>
    [Layout] SceneObject alone = null!;
    [Layout] SceneObject friends = null!;

    [Inject] TutorialManager guide = null!;

    Sequence? _flashSequence;
    Routine? _showing;
    bool _isClosed, _isHurried;

    /// <summary>-1 for a step that is not celebrated.</summary>
    public static int IndexOf(int nextProgress) => Array.IndexOf(milestones, nextProgress);

    /// <summary>Ends when the window has closed again; at once if there is nothing to show.</summary>
    public Operation Show(int nextProgress)
    {
        var index = IndexOf(nextProgress);
        if (index < 0) return Operation.Completed;
        Abandon();
        var end = new OperationCompletionSource();
        _showing = ScriptRunner.StartCoroutine(CoShow(index, end));
        return end.Operation;
    }

    /// <summary>The player is back at the title: whoever waited for the window is not called any more.</summary>
    public void Abandon()
    {
        if (_showing != null) SoundManager.Current?.UnloadManually(_soundNames);
        _showing?.Stop();
        _showing = null;
        _flashSequence?.Kill();
        if (Object.Active) Object.Active = false;
    }

    public void Setup()
    {
        foreach (var icon in icons) icon.Setup(isGet: false);
        foreach (var caption in new[] { textCountDown, countNumber, textArena, textComplete, balloonComplete }) caption.additiveColorFloat = 0;
        textCountDown.Object.Active = countNumber.Object.Active = textArena.Object.Active = textComplete.Object.Active = balloonComplete.Object.Active = false;
        textArena.Rect.LocalScale = textComplete.Rect.LocalScale = new(1, 1, 1);
        tutorialSkipButtonRoot.Active = false;
        guide.SetupTutorialSkip(MakeRoom, ComeBack, () => _flashSequence?.Finish(callbacks: true));
    }

    [Layout] void OnClickTutorialSkipButton() => guide.SkipTutorial();

    /// <summary>Whoever taps has seen enough.</summary>
    [Layout]
    void OnClickGround()
    {
        if (guide.isProgressTutorialSkip) return;
        _isHurried = true;
        _flashSequence?.Finish(callbacks: true);
        foreach (var icon in icons) icon.Hurry();
    }

    void MakeRoom()
    {
        _flashSequence?.Pause();
        popupController.ClosePopup();
        ground.Active = false;
        _isClosed = true;
    }

    void ComeBack()
    {
        _isClosed = false;
        ground.Active = true;
        popupController.OpenPopup(() => _flashSequence?.Resume());
    }

    IEnumerator CoShow(int index, OperationCompletionSource end)
    {
        Object.Active = true;
        Setup();
        _isClosed = false;
        ground.Active = true;
        var sounds = BaseScene.instance!.soundManager;
        if (sounds != null) yield return sounds.LoadManually(_soundNames);

        for (var i = 0; i < icons.Count; i++) icons[i].Setup(isGet: i < index - 1);
        alone.Active = index < 2;
        friends.Active = index >= 2;
        if (index < AllDone) ShowNumber(Math.Max(0, index - 1));
        else textArena.Object.Active = true;
        BaseScene.PlaySe(_soundNames[0]);
        tutorialSkipButtonRoot.Active = !TutorialUtil.GetIsCleared(TutorialUtil.MyPageArenaAfter);
        var isOpen = false;
        popupController.OpenPopup(() => isOpen = true);
        while (!isOpen) yield return null;

        _isHurried = false;
        var flash = _flashSequence = Flash(index);
        while (!flash.IsOver) yield return null;
        _flashSequence = null;

        var isEarned = index > 0 && (index == AllDone || !guide.hasSkippedTutorial);
        if (isEarned) yield return icons[index - 1].Play();
        if (index == AllDone)
        {
            balloonComplete.Object.Active = true;
            var shine = new Sequence().Append(White(balloonComplete, 1, 4)).Append(White(balloonComplete, 0, 4));
            while (!shine.IsOver) yield return null;
        }
        yield return CoRest(isEarned ? 30 : 45);

        while (guide.isProgressTutorialSkip) yield return null;
        tutorialSkipButtonRoot.Active = false;
        if (!_isClosed)
        {
            var isClosed = false;
            popupController.ClosePopup(() => isClosed = true);
            while (!isClosed) yield return null;
        }
        sounds?.UnloadManually(_soundNames);
        Object.Active = false;
        _showing = null;
        end.SetCompleted();
    }

    /// <summary>So that it can be looked at; in a hurry only for a glance.</summary>
    IEnumerator CoRest(int frames)
    {
        const int Glance = 8;
        for (var seconds = 0f; seconds < (_isHurried ? Math.Min(frames, Glance) : frames) * Frame; seconds += Time.Delta) yield return null;
    }

    /// <summary>The number or caption turns into that of the milestone, white for a moment.</summary>
    Sequence Flash(int index)
    {
        var flash = new Sequence().Wait(30 * Frame);
        if (index > 0) flash.Call(static () => BaseScene.PlaySe(_soundNames[1]));
        if (index == AllDone)
        {
            flash.Append(White(textArena, 1, 6)).Join(textArena.Rect.ScaleYTo(0, 3 * Frame).Delay(3 * Frame));
            return Appear(flash.Call(() => textArena.Object.Active = false), textComplete);
        }
        flash.Append(White(countNumber, 1, 6)).Join(White(textCountDown, 1, 6));
        if (index == ArenaOpens) return Appear(flash.Call(() => textCountDown.Object.Active = countNumber.Object.Active = false), textArena);
        return flash.Call(() => ShowNumber(index)).Append(White(countNumber, 0, 8)).Join(White(textCountDown, 0, 8));
    }

    static Sequence Appear(Sequence flash, WhiteoutImage caption) => flash.Call(() =>
    {
        caption.Object.Active = true;
        caption.additiveColorFloat = 1;
        caption.Rect.LocalScale = new(1, 0, 1);
    }).Append(caption.Rect.ScaleYTo(1, 4 * Frame)).Append(White(caption, 0, 8));

    void ShowNumber(int number)
    {
        textCountDown.Object.Active = countNumber.Object.Active = true;
        countNumber.Sprite = countNumberSprite[number];
        countNumber.SetNativeSize();
    }

    static Tween White(WhiteoutImage image, float amount, int frames) =>
        Tweens.To(() => image.additiveColorFloat, value => image.additiveColorFloat = value, amount, frames * Frame);
}
