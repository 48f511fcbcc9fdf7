/*
 * Presents a bonus that has a period but no speaker, as a variant of LoginBonusView. LoadAsync
 * fills in the period text and returns the background load, so that the view is shown when the
 * background is settled. Enter then plays the states: one with something to play hands it to GoOn,
 * which leads to the next, and a reward state with nothing to play jumps ahead at once.
 * DidNextReward plays no sequence and stays until a tap.
 */
using System.Globalization;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>A bonus for a while, without anybody who hands it over.</summary>
public sealed class LoginBonusCampaign : LoginBonusView
{
    const double ReadingDuration = 1.5;

    [Layout] Text startAtEndAtText = null!;
    [Layout] string startAtEndAtFormat = "キャンペーン期間：{0}〜{1}";
    [Layout] LoginBonusBlink tapToNext = null!;

    protected override Operation LoadAsync(LoginBonusItemData data)
    {
        var (start, end) = (data.loginBonusData.startAt, data.loginBonusData.endAt);
        startAtEndAtText.Object.Active = start != null || end != null;
        // The start is written with its year and the end without; a null date is formatted as
        // empty text, so one side can stay blank.
        startAtEndAtText.Value = string.Format(CultureInfo.InvariantCulture, startAtEndAtFormat,
            start?.ToString("yyyy/M/d", CultureInfo.InvariantCulture), end?.ToString("M/d", CultureInfo.InvariantCulture));
        var background = data.loginBonusData.LoadBackgroundAsync(bgImage.Object);
        ShowBackground(background);
        return background;
    }

    protected override void Enter(AnimationState state)
    {
        switch (state)
        {
            case AnimationState.WillInitialize:
                tapToNext.SetActive(false);
                listShowHide.HideImmediately();
                break;
            case AnimationState.WillUiSlideIn:
                GoOn(new Sequence().Append(listShowHide.Show()), AnimationState.WillCurrentReward);
                break;
            case AnimationState.WillCurrentReward:
                if (data!.hasCurrentReward) GoOn(list.ShowCurrentReward(), AnimationState.DidCurrentReward);
                else SetAnimationState(AnimationState.DidCurrentReward);
                break;
            case AnimationState.DidCurrentReward:
                // The pause is a sequence too, so a tap shortens it instead of jumping to the next
                // state.
                GoOn(new Sequence().Wait(ReadingDuration), AnimationState.WillNextReward);
                break;
            case AnimationState.WillNextReward:
                if (data!.hasNextReward) GoOn(list.ShowNextReward().OnComplete(() => buttonAnime.Show()), AnimationState.DidNextReward);
                else SetAnimationState(AnimationState.DidNextReward);
                break;
            case AnimationState.DidNextReward:
                tapToNext.SetActive(true);
                break;
            case AnimationState.Completed:
                tapToNext.ClickEffect();
                break;
        }
    }
}
