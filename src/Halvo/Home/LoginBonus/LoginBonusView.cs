/*
 * Runs a presentation as a chain of states, each entered through SetAnimationState. SetupAsync
 * resets the view and loads its content, and Show, to be called after it, starts the chain. A
 * subclass builds the animation of a state in Enter and passes it to GoOn, which enters the next
 * state on completion. While sequence is set, a tap speeds it up; while it is null, a tap in
 * DidCurrentReward or DidNextReward moves on. Completed calls onComplete.
 */
using System;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>
/// How a bonus is presented: everything slides in, today's present is stamped, tomorrow's is shown, and a tap ends it. Taps in between
/// only make it faster.
/// </summary>
public abstract class LoginBonusView : BaseScript, IUiComponent
{
    const double Hurry = 4;

    [Layout] protected Image bgImage = null!;
    [Layout] protected Image titleImage = null!;
    [Layout] protected ShowHideTween buttonAnime = null!;
    [Layout] protected ShowHideTween listShowHide = null!;
    [Layout] protected LoginBonusRewardList list = null!;

    Action? onComplete;

    public enum AnimationState
    {
        WillInitialize = 0,
        WillUiSlideIn = 1,
        WillCurrentReward = 2,
        DidCurrentReward = 3,
        WillNextReward = 4,
        DidNextReward = 5,
        Completed = 6,
    }

    public AnimationState animationState { get; private set; }

    protected Sequence? sequence { get; private set; }

    protected LoginBonusItemData? data { get; private set; }

    public Operation SetupAsync(LoginBonusScene scene, LoginBonusItemData data)
    {
        // Set-up for the same bonus object is skipped, and the state stays as it was.
        if (this.data == data) return Operation.Completed;
        // Entered while data is still the previous bonus or null, so Enter must not rely on data
        // in WillInitialize.
        SetAnimationState(AnimationState.WillInitialize);
        this.data = data;
        list.Setup(data, AnimationByStep);
        buttonAnime.HideImmediately();
        titleImage.Object.Active = false;
        // The title is not part of the returned operation, so it may appear after the view is
        // shown.
        data.loginBonusData.LoadTitleAsync(titleImage.Object).OnCompleted(load =>
        {
            titleImage.Object.Active = load is { Success: true, Result: not null };
            if (load is not { Success: true, Result: { } title }) return;
            titleImage.ReplaceSprite(title.AssetObject);
            titleImage.SetNativeSize();
        });
        return LoadAsync(data);
    }

    public void Show(Action onComplete)
    {
        this.onComplete = onComplete;
        SetAnimationState(AnimationState.WillUiSlideIn);
    }

    public void SetAnimationState(AnimationState state)
    {
        var before = sequence;
        // Cleared before Enter, so that a state which starts no sequence leaves null, the sign
        // that a tap may move on.
        sequence = null;
        before?.Kill();
        Debug.Log($"{GetType().Name}: {state}");
        animationState = state;
        if (state == AnimationState.WillInitialize) onComplete = null;
        // Enter may call SetAnimationState again when a state has nothing to play. The check below
        // uses the state of this call, so onComplete runs once for each Completed.
        Enter(state);
        if (state == AnimationState.Completed) onComplete?.Invoke();
    }

    /// <summary>The answer to a tap, wherever it goes.</summary>
    [Layout]
    public void AnimationByStep()
    {
        // During the entrance a tap does not even speed things up, and after Completed a second
        // tap cannot end the view twice.
        if (animationState is AnimationState.WillInitialize or AnimationState.WillUiSlideIn or AnimationState.Completed) return;
        if (sequence is { } playing)
        {
            playing.Speed(Hurry);
            OnHurry();
        }
        else if (animationState == AnimationState.DidCurrentReward) SetAnimationState(AnimationState.WillNextReward);
        else if (animationState == AnimationState.DidNextReward) SetAnimationState(AnimationState.Completed);
    }

    /// <summary>Everything that must be there before the view is seen.</summary>
    protected abstract Operation LoadAsync(LoginBonusItemData data);

    protected abstract void Enter(AnimationState state);

    protected virtual void OnHurry() { }

    protected void GoOn(Sequence steps, AnimationState next) => sequence = steps.OnComplete(() => SetAnimationState(next));

    protected void ShowBackground(Operation<Ardun.Assets.Asset<Sprite>> load) => load.OnCompleted(loaded =>
    {
        if (loaded is { Success: true, Result: { } picture })
        {
            bgImage.ReplaceSprite(picture.AssetObject);
            bgImage.Color = Color.White;
            return;
        }
        Debug.LogError("ABの参照に失敗しました");
        bgImage.ReplaceSprite(null);
        bgImage.Color = Const.HalvoBlack;
    });
}
