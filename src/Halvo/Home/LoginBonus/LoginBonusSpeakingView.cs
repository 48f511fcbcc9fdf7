/*
 * Adds a character with a speech balloon to the presentation of LoginBonusView. LoadAsync loads
 * background and portrait together, and Enter plays the states with one line for today's present
 * and one for the next. Say looks up a line by Kind, day and npcId and hands it to the balloon;
 * serif.Play starts it separately, alongside the animation of the strip. DidCurrentReward has no
 * case in Enter, so no sequence runs and the view waits there for a tap.
 */
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody hands the presents over and has a word for each.</summary>
public abstract class LoginBonusSpeakingView : LoginBonusView
{
    const double Pause = 8 * Const.spf;

    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] protected CharacterImage characterImage = null!;
    [Layout] SerifBalloon serif = null!;
    [Layout] LoginBonusBlink nextCursor = null!;
    [Layout] LoginBonusNextFeaturedReward nextFeaturedReward = null!;
    [Layout] LoginBonusShine titleEffect = null!;
    [Layout] protected int npcId = 9000;

    /// <summary>The lines have the names "login_bonus_{kind}_current_reward" and "..._next_reward".</summary>
    protected abstract string Kind { get; }

    protected override Operation LoadAsync(LoginBonusItemData data)
    {
        // Hidden until the portrait is there; after a failed load it stays hidden and the
        // presentation goes on without it.
        characterImage.Object.Active = false;
        var background = LoadBackground(data.loginBonusData);
        ShowBackground(background);
        // A subclass that chooses another npcId must do so before it calls this method.
        var portrait = characterImage.SetupByNpcId(npcId);
        portrait.OnCompleted(load =>
        {
            characterImage.Object.Active = load.Success;
            if (!load.Success) Debug.Log("キャラクタの設定に失敗しました");
        });
        nextFeaturedReward.Setup(data, AnimationByStep);
        return Operation.WaitAll([background, portrait]);
    }

    protected virtual Operation<Ardun.Assets.Asset<Sprite>> LoadBackground(LoginBonusData bonus) => bonus.LoadBackgroundAsync(bgImage.Object);

    /// <summary>
    /// The balloon runs outside the sequence, so speeding that up alone would leave the text
    /// behind.
    /// </summary>
    protected override void OnHurry() => serif.ShowCurrentSerifImmediately();

    protected override void Enter(AnimationState state)
    {
        switch (state)
        {
            case AnimationState.WillInitialize:
                nextCursor.SetActive(false);
                titleEffect.StopLoop();
                characterShowHide.HideImmediately();
                listShowHide.HideImmediately();
                serif.HideImmediately();
                break;
            case AnimationState.WillUiSlideIn:
                SlideIn();
                break;
            case AnimationState.WillCurrentReward:
                if (!data!.hasCurrentReward) SetAnimationState(AnimationState.DidCurrentReward);
                else
                {
                    titleEffect.StartLoop();
                    serif.Play(characterImage);
                    // OnStamped is the last step before the state changes, so a popup opened there
                    // finds the view waiting in DidCurrentReward when it is closed later.
                    GoOn(new Sequence().Wait(Pause).Append(list.ShowCurrentReward()).Call(OnStamped), AnimationState.DidCurrentReward);
                }
                break;
            case AnimationState.WillNextReward:
                nextCursor.SetActive(false);
                // Without a next present the view goes straight to the state in which a tap ends
                // it.
                if (data is not { hasCurrentReward: true, nextReward: { } next }) SetAnimationState(AnimationState.DidNextReward);
                else
                {
                    Say("next", next, withVoice: true, () => buttonAnime.Show());
                    serif.Play(characterImage);
                    GoOn(new Sequence().Wait(Pause).Append(list.ShowNextReward()).Wait(Pause), AnimationState.DidNextReward);
                }
                break;
            case AnimationState.DidNextReward:
                nextFeaturedReward.StartEffectLoop();
                break;
        }
    }

    /// <summary>Today's present has its stamp.</summary>
    protected virtual void OnStamped() { }

    void SlideIn()
    {
        // The balloon gets no voice here, because the slide plays it from its first moment, before
        // serif.Play in the next state.
        var voice = Say("current", data!.currentReward, withVoice: false, null);
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        // The shield lasts as long as the character's entrance, whose end disposes it.
        var slide = new Sequence().Append(characterShowHide.Show().OnEnd(shield.Dispose)).Join(listShowHide.Show()).Join(serif.Show());
        slide.Insert(0, () => BaseScene.PlayVoice(voice, npcId));
        if (data.hasNextFeaturedReward) slide.Join(nextFeaturedReward.Show());
        GoOn(slide.Wait(4 * Const.spf), AnimationState.WillCurrentReward);
    }

    /// <summary>Gives the line to the balloon, and its voice to the caller.</summary>
    string Say(string day, LoginBonusCumulativeData? reward, bool withVoice, System.Action? onSaid)
    {
        var line = NpcWordsMasterData.GetData($"login_bonus_{Kind}_{day}_reward", npcId);
        // A missing reward leaves an empty name in place of {0}.
        var text = line.words.Replace("{0}", reward?.GetProductData().GetName() ?? "");
        var voice = line.GetPlayVoiceName();
        serif.SetSerif(new SerifData(text, withVoice ? voice : "", line.facialExpressionType, line.mouthTweenType), () =>
        {
            nextCursor.SetActive(true);
            onSaid?.Invoke();
        }, null, NpcData.GetName(npcId));
        return voice;
    }
}
