/*
 * Types text into a window through one sequence at a time and blinks a mark when asked to.
 * SetMessage ends the running sequence, takes the text already there, lets the subclass fit the
 * window, then grows the new letters behind it. Subclasses alter the steps through TakeTextBefore
 * and Fit.
 */
using Engine;

namespace Halvo;

/// <summary>A window for words, which grow letter by letter.</summary>
public abstract class StoryAdvMessageBase : BaseScript
{
    [Layout] protected Text message = null!;
    [Layout] CanvasGroup next = null!;

    Tween? blink;
    Sequence? typing;

    public void SetDisplay(bool isDisplay) => Object.Active = isDisplay;

    public virtual void ClearMessage()
    {
        typing?.Finish();
        message.Value = "";
    }

    public virtual void AddNewLine() { }

    public virtual void SetCharacterName(string name) { }

    public void SetNextAnchor(bool isActive)
    {
        // An unchanged state leaves a running blink alone.
        if (next.Object.Active == isActive) return;
        blink?.Kill();
        next.Object.Active = isActive;
        next.Alpha = 1;
        if (isActive) blink = next.FadeTo(0.1f, 0.5).Loops(-1, LoopKind.BackAndForth);
    }

    /// <summary>Comes behind what is there already.</summary>
    public Sequence SetMessage(string text, double secondsForLetter)
    {
        // Comes before TakeTextBefore, which reads what the earlier sequence leaves in the window.
        typing?.Finish();
        SetDisplay(true);
        SetNextAnchor(false);
        var before = TakeTextBefore();
        var words = StoryAdvMessageReplaceUtil.Replace(text);
        Fit(before + words);
        // Lines are broken for the whole text beforehand, so no word moves to the next line while
        // it grows. If wrapping changed the part already shown, the unwrapped words are used.
        var whole = message.WrapLines(before + words);
        var letters = new RitchTextString(whole.StartsWith(before, System.StringComparison.Ordinal) ? whole[before.Length..] : words);
        var shown = 0;
        // 50 letters at 0.02 take 1 second, at an even pace.
        return typing = new Sequence().Append(Tweens.To(() => shown, count =>
        {
            if (count == shown) return;
            shown = count;
            message.Value = before + letters.GetString(count);
        }, letters.Length, letters.Length * secondsForLetter).Ease(Ease.Linear)).OnEnd(() => typing = null);
    }

    /// <summary>
    /// May change state, as an override can use up a waiting line break: call it once for each
    /// message.
    /// </summary>
    protected virtual string TakeTextBefore() => message.Value;

    protected virtual void Fit(string whole) { }
}
