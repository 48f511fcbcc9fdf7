/*
 * Plays the end of a phase as a coroutine: first the label with the phase number, then each war in
 * the order given. Between wars the screen goes black while the spot tween is filled anew. With no
 * wars only the label is shown.
 */
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The battles of a phase are over: which places are won, which are lost.</summary>
public sealed class FactionNotifyPhaseEnd : BaseScript
{
    [Layout] FactionNotifyPhaseEndLabelTween labelTween = null!;
    [Layout] FactionNotifyPhaseEndSpotTween spotTween = null!;
    [Layout] NotifyTouchScreen touchScreen = null!;
    [Layout] Image blackoutImage = null!;

    public IEnumerator Play(int phaseNumber, IReadOnlyList<PhaseWarForScheduleData> wars)
    {
        spotTween.Object.Active = false;
        labelTween.Setup(phaseNumber);
        labelTween.Object.Active = true;
        yield return touchScreen.Skip(labelTween);
        foreach (var war in wars)
        {
            yield return blackoutImage.FadeTo(1, 5 * Const.spf);
            labelTween.Object.Active = false;
            spotTween.Object.Active = true;
            // Waits for the pictures while the screen is still black, so neither the former result
            // nor a half-loaded one is seen.
            yield return spotTween.SetupAsync(war);
            yield return blackoutImage.FadeTo(0, 5 * Const.spf);
            yield return touchScreen.Skip(spotTween.Show());
            // A skipped show may have stopped anywhere; this sets its end state before the wait
            // for the next touch.
            spotTween.ShowImmediately();
            yield return touchScreen.Wait();
        }
    }
}

public sealed class FactionNotifyPhaseEndLabelTween : AfterEffectsAnimation
{
    [Layout] Text phaseDigit = null!;

    public void Setup(int phaseNumber) => phaseDigit.Value = $"フェーズ{phaseNumber} 終了";
}
