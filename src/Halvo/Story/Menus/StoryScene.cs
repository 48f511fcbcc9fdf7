using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>A page of the story menus: everything slides in, and out again before the next page opens.</summary>
public abstract class StoryScene : SceneRoot
{
    readonly ShieldObject motion = new(ShieldObject.Type.None);

    protected bool isMoving => motion.isEnabled;

    /// <summary>Names the line that explains the page.</summary>
    protected virtual string HeaderKey => GetType().Name;

    public override List<Type> GetLinkedScenes() => BattleMatchingMemberConfirmPopupScene.Prepared;

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        PutAway();
        motion.Enable(ShieldObject.Type.Clear);
        WaitingFrameAction(ComeIn, 5);
    }

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(HeaderKey, GeneralHeader.DisplayType.Description).HideHeaderIcon();
    }

    protected override void Format()
    {
        base.Format();
        motion.Dispose();
    }

    /// <summary>Out of sight at once.</summary>
    protected abstract void PutAway();

    protected abstract Sequence SlideIn();

    protected abstract Sequence SlideOut();

    protected abstract void OnClickBackButton();

    /// <summary>Everything has come in for the first time.</summary>
    protected virtual void OnShown() { }

    /// <summary>Slides out while the server is asked. If it refuses, or the next page cannot open, everything comes back and the player stays.</summary>
    protected void Leave(Sequence slideOut, Operation? question, Action go, bool isAnswerNeeded = true)
    {
        SoundData.Play(SoundData.CommonSe.SlideOut);
        motion.Enable(ShieldObject.Type.Clear);
        var isOut = false;
        slideOut.OnEnd(() =>
        {
            isOut = true;
            GoOn();
        });
        question?.OnCompleted((Operation _) => GoOn());

        void GoOn()
        {
            if (!isOut || question is { IsCompleted: false } || this.IsGone() || !Object.Active) return;
            if (isAnswerNeeded && question is { Success: false }) SlideIn().OnEnd(motion.Dispose);
            else
            {
                motion.Dispose();
                go();
                StartRoutine(ComeBackIfLeftAlone());
            }
        }
    }

    IEnumerator ComeBackIfLeftAlone()
    {
        do yield return null;
        while (sceneManager.isChanging || sceneManager.isLoading || comicTransition.isExecute);
        if (!Object.Active || sceneManager.currentMainScene != GetType()) yield break;
        motion.Enable(ShieldObject.Type.Clear);
        SlideIn().OnEnd(motion.Dispose);
    }

    void ComeIn()
    {
        SoundData.Play(SoundData.CommonSe.SlideIn);
        SlideIn().OnComplete(() =>
        {
            motion.Dispose();
            OnShown();
        }).OnEnd(motion.Dispose);
    }
}
