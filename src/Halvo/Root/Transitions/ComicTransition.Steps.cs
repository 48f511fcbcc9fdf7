using System;
using System.Collections;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Cover, change, wait for a settled frame rate, uncover.</summary>
public sealed partial class ComicTransition
{
    const double CoverDuration = 0.2;
    const double UncoverDuration = 0.3;
    const int NeededFastFrames = 10;

    bool isUncovering;

    /// <summary>What the present transition waits for; the end of an abandoned one moves nothing.</summary>
    Operation? paramLoading;
    Routine? changing;
    Routine? uncovering;

    /// <summary>What lies on the bars comes last and goes first, so that it is never seen on a screen.</summary>
    void Cover()
    {
        isCovering = true;
        emblem.Rect.Angles = default;
        emblem.Rect.LocalScale = new(0.9f);
        background.Progress = 0;
        var cover = new Sequence()
            .Append(FadeTo(1, CoverDuration).Ease(Ease.InCubic))
            .Join(background.TweenTo(static bars => bars.Progress, static (bars, value) => bars.Progress = value, 1, CoverDuration).Ease(Ease.Linear))
            .Join(emblem.Rect.TurnTo(TiltedAngle, CoverDuration).Ease(Ease.InOutSine))
            .Join(emblem.Rect.ScaleTo(1, CoverDuration).Ease(Ease.InOutSine))
            .Target(this);
        if (loadParamOperation == null)
        {
            cover.OnComplete(() => ChangeScene(transitionTargetSceneParam));
            return;
        }
        isWaitOperation = true;
        cover.OnComplete(() => isWaitOperation = false);
        paramLoading = loadParamOperation();
        paramLoading.OnCompleted(FinishLoad);
    }

    void FinishLoad(Operation load)
    {
        if (load != paramLoading) return;
        paramLoading = null;
        if (load.Success) changing = StartRoutine(ChangeWhenCovered());
        // The error's handler leads to the title; the panel goes when that is there.
        else if (load.Exception is { } error && ErrorData.GetFromException(error)?.actionType == Error.ActionType.ReturnToTop) sceneManager.AddOnFinishLoadingOnce(StartUncover);
        else StartUncover();
    }

    IEnumerator ChangeWhenCovered()
    {
        while (isWaitOperation) yield return null;
        ChangeScene(getParamMethod?.Invoke());
    }

    void ChangeScene(object? sceneParam)
    {
        sceneManager.AddOnFinishLoadingOnce(StartUncover);
        sceneManager.ChangeScene(transitionTargetScene, sceneParam, isAddHistory: true);
        // Refused: nothing will finish.
        if (!sceneManager.isChanging) StartUncover();
    }

    void StartUncover()
    {
        if (isExecute && !isUncovering) uncovering = StartRoutine(Uncover());
    }

    IEnumerator Uncover()
    {
        isUncovering = true;
        rootColor.UpdateGraphics(includeInactive: false);
        GC.Collect();
        var settling = new FrameSettling(NeededFastFrames);
        while (!settling.IsOver()) yield return null;
        if (!settling.IsSmooth) Debug.LogWarning("遷移のフレーム試験をパスできなかった");
        new Sequence()
            .Append(FadeTo(0, UncoverDuration).Ease(Ease.OutCubic))
            .Join(background.TweenTo(static bars => bars.Progress, static (bars, value) => bars.Progress = value, 2, UncoverDuration).Ease(Ease.Linear))
            .Target(this)
            .OnComplete(End);
    }

    Tween FadeTo(float alpha, double seconds) => rootColor.TweenTo(static group => group.alpha, static (group, value) => group.UpdateAlpha(value), alpha, seconds);

    void End()
    {
        panel.Active = false;
        isExecute = isUncovering = false;
        var complete = onTransitionCompleteOnce;
        onTransitionCompleteOnce = null;
        complete?.Invoke();
    }
}
