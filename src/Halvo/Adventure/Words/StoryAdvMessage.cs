using System;
using Engine;

namespace Halvo;

/// <summary>A window for words, which grow letter by letter: the speaker's at the lower edge, or a caption as large as its text.</summary>
public sealed class StoryAdvMessage : BaseScript
{
    const float NameMargin = 56;

    [Layout] UiRect window = null!;
    [Layout] Text message = null!;
    [Layout] CanvasGroup next = null!;
    [Layout] UiRect? namePlate = null;
    [Layout] Text? characterName = null;
    [Layout] UiRect? tail = null;

    /// <summary>Around the text of a caption; 0 for a window that keeps its size.</summary>
    [Layout] float margin = 0;

    Tween? blink;
    Sequence? typing;
    bool isNewLine;

    public void SetDisplay(bool isDisplay) => Object.Active = isDisplay;

    public void Clear()
    {
        typing?.Finish();
        (message.Value, isNewLine) = ("", false);
    }

    /// <summary>Seen as soon as more is said.</summary>
    public void AddNewLine() => isNewLine = message.Value != "";

    public void SetCharacterName(string name)
    {
        if (namePlate == null) return;
        namePlate.Object.Active = name != "";
        characterName!.Value = name;
        namePlate.Width = characterName.PreferredWidth + NameMargin;
    }

    public void SetNextAnchor(bool isActive)
    {
        if (next.Object.Active == isActive) return;
        blink?.Kill();
        next.Object.Active = isActive;
        next.Alpha = 1;
        if (isActive) blink = next.FadeTo(0.1f, 0.5).Loops(-1, LoopKind.BackAndForth);
    }

    /// <param name="text">Comes behind what is there already.</param>
    /// <param name="speakerX">Where the tail points; null for a voice.</param>
    public Sequence Type(string text, double secondsForLetter, float? speakerX)
    {
        typing?.Finish();
        SetDisplay(true);
        SetNextAnchor(false);
        PointAt(speakerX);
        var before = message.Value + (isNewLine ? "\n" : "");
        isNewLine = false;
        var letters = new RitchTextString(StoryAdvMessageReplaceUtil.Replace(text));
        Fit(before + letters.GetString(letters.Length));
        var shown = 0;
        return typing = new Sequence().Append(Tweens.To(() => shown, count =>
        {
            if (count == shown) return;
            shown = count;
            message.Value = before + letters.GetString(count);
        }, letters.Length, letters.Length * secondsForLetter).Ease(Ease.Linear)).OnEnd(() => typing = null);
    }

    /// <summary>With its tail; null for nobody.</summary>
    public void PointAt(float? speakerX)
    {
        if (tail == null) return;
        tail.Object.Active = speakerX != null;
        if (speakerX is not { } x) return;
        tail.LocalScale = new(x > 0 ? -1 : 1, 1, 1);
        tail.X = Math.Max(x, namePlate is { Object.Active: true } ? namePlate.X + namePlate.Width + 60 - 568 : x);
    }

    void Fit(string whole)
    {
        if (margin == 0) return;
        var size = message.Measure(whole);
        window.Size = new(size.X + 2 * margin, size.Y + 56);
    }
}
