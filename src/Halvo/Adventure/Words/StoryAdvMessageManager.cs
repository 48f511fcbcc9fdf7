/*
 * Sends the words of a story to one of two windows, speech or caption, and shows the hint that
 * asks for a tap. SetMessageType decides which window Current is, and nearly everything else goes
 * through Current. SetMessage joins the typing with its sound and the tail that points at the
 * speaker.
 */
using Engine;

namespace Halvo;

/// <summary>Speech over the page, captions over a whole picture.</summary>
public sealed class StoryAdvMessageManager : BaseScript
{
    const double SecondsForLetter = 0.02;
    const float HintY = 4;

    [Layout] StoryAdvMessageBottom speech = null!;
    [Layout] StoryAdvMessageMiddle caption = null!;
    [Layout] CanvasGroup hint = null!;
    [Layout] StoryAdvCmdManager player = null!;

    bool isCaption, hasHinted;
    Tween? blink;

    /// <summary>
    /// Multiplies SecondsForLetter from the next SetMessage on; a text already growing keeps its
    /// pace.
    /// </summary>
    float currentDelayScale = 1;

    public enum MessageType
    {
        MiddeleMessage = 0,
        BottomMessage = 1,
    }

    StoryAdvMessageBase Current => isCaption ? caption : speech;

    /// <summary>2 takes twice as long.</summary>
    public void SetDelayScale(float delayScale) => currentDelayScale = delayScale;

    public void SetMessageType(MessageType type)
    {
        var isCaption = type == MessageType.MiddeleMessage;
        // Must come before the field is changed, while Current is still the window that is left.
        // Choosing the same type again keeps its text.
        if (this.isCaption != isCaption)
        {
            Current.ClearMessage();
            Current.SetNextAnchor(false);
        }
        // Both are hidden, even the chosen one; it comes back with SetDisplay or the next message.
        speech.SetDisplay(false);
        caption.SetDisplay(false);
        this.isCaption = isCaption;
    }

    public void SetDisplay(bool isDisplay) => Current.SetDisplay(isDisplay);

    public void ClearMessage() => Current.ClearMessage();

    public void AddNewLine() => Current.AddNewLine();

    public void SetCharacterName(string name) => Current.SetCharacterName(name);

    public void UnsetTalkingArrow() => speech.SetTalkingArrow(null);

    public void SetNextAnchor(bool isActive) => Current.SetNextAnchor(isActive);

    /// <summary>The first time the player is told soon that he has to tap, later only after a long while.</summary>
    /// <param name="isImmediately">At the end of the story.</param>
    public void SetWaitInputMessage(bool isActive, bool isImmediately = false)
    {
        // The old blink goes first, or it would keep changing the alpha that is set to 0 here.
        blink?.Kill();
        hint.Alpha = 0;
        hint.Object.Active = isActive;
        // A caption may be as wide as the page.
        hint.Rect.Y = isCaption ? caption.top : HintY;
        // The delay is 0 at once, 1 for the first hint and 5 for later ones. hasHinted is set only
        // afterwards, so the first call still finds it false.
        if (isActive) blink = hint.FadeTo(1, 0.5).Loops(-1, LoopKind.BackAndForth).Delay(isImmediately ? 0 : hasHinted ? 5 : 1);
        hasHinted |= isActive;
    }

    public Sequence SetMessage(string message, StoryAdvFrame? speaker)
    {
        player.sound.PlayMessageSe();
        // Without a speaker the tail is hidden.
        speech.SetTalkingArrow(speaker?.Rect.X);
        // The sound stops in OnEnd of the sequence that is returned, so the caller has to let that
        // one run or end it.
        return new Sequence().Append(Current.SetMessage(message, SecondsForLetter * currentDelayScale)).OnEnd(player.sound.StopMessageSe);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        speech.SetDisplay(false);
        caption.SetDisplay(false);
        speech.SetCharacterName("");
        hint.Object.Active = false;
    }
}
