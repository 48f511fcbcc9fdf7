/*
 * Ends a combo on the screen. Stop rates comboCount, starts the voice and the end cut and sets
 * hideFrame to its start; UpdateHide then counts hideFrame on and slides the areas out. Both rest
 * on state that the counting of hits also changes.
 */
using Engine;

namespace Halvo;

public sealed partial class BattleComboDisplay
{
    [Layout] UiRect numberSlide = null!;
    [Layout] UiRect labelSlide = null!;
    [Layout] UiRect resultSlide = null!;
    [Layout] Graphic resultBase = null!;
    [Layout] Graphic marvelous = null!;
    [Layout] Graphic excellent = null!;
    [Layout] Graphic great = null!;
    [Layout] Graphic good = null!;
    [Layout] Graphic nice = null!;

    /// <summary>Judges the combo, unless it is closed already.</summary>
    public void Stop()
    {
        if (currentCutName == "end" || hideFrame > HideStartFrame) return;
        // The first arm that fits wins, so 7 hits give great; with 0 or 1 there is neither word
        // nor voice.
        var (label, voice) = comboCount switch
        {
            >= 10 => (marvelous, "cv_e8_026"),
            >= 8 => (excellent, "cv_e8_025"),
            >= 6 => (great, "cv_e8_024"),
            >= 4 => (good, "cv_e8_023"),
            >= 2 => (nice, "cv_e8_022"),
            _ => ((Graphic?)null, ""),
        };
        ShowRating(label);
        if (voice != "") BaseScene.PlayVoice(voice, SpeakerId, 1, 0);
        Play("end");
        hideFrame = HideStartFrame;
    }

    void ShowRating(Graphic? label)
    {
        // Null equals none of the five, so it switches them all off, and the base with them.
        foreach (var one in (System.ReadOnlySpan<Graphic>)[marvelous, excellent, great, good, nice]) one.Object.Active = one == label;
        resultBase.Object.Active = label != null;
    }

    /// <summary>Both areas leave to the left, the word a little later.</summary>
    void UpdateHide(float deltaTime, bool immediate)
    {
        if (immediate) hideFrame = HideEndFrame;
        // Below 240 nothing moves. From there the 24 frames to 264 take 0.8 seconds.
        if (hideFrame >= HideStartFrame) hideFrame += FrameRate * deltaTime;
        resultSlide.X = ResultRootX.Get(hideFrame);
        numberSlide.X = NumberRootX.Get(hideFrame);
        labelSlide.AnchoredPosition = numberSlide.AnchoredPosition;
    }
}
