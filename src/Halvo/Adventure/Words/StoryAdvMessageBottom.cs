using System;
using Engine;

namespace Halvo;

/// <summary>What somebody on the page says: with his name, and a tail that points at him.</summary>
public sealed class StoryAdvMessageBottom : StoryAdvMessageBase
{
    const float NameMargin = 56;

    /// <summary>Two lines have room between them, three stand close.</summary>
    const float Close = 0.8f;

    [Layout] UiRect namePlate = null!;
    [Layout] Text characterName = null!;
    [Layout] UiRect tail = null!;

    bool isNewLine;

    public override void ClearMessage()
    {
        base.ClearMessage();
        isNewLine = false;
    }

    /// <summary>Seen as soon as more is said.</summary>
    public override void AddNewLine() => isNewLine = message.Value != "";

    public override void SetCharacterName(string name)
    {
        namePlate.Object.Active = name != "";
        characterName.Value = name;
        namePlate.Width = characterName.PreferredWidth + NameMargin;
    }

    /// <param name="speakerX">Null for a voice.</param>
    public void SetTalkingArrow(float? speakerX)
    {
        tail.Object.Active = speakerX != null;
        if (speakerX is not { } x) return;
        tail.LocalScale = new(x > 0 ? -1 : 1, 1, 1);
        tail.X = Math.Max(x, namePlate.Object.Active ? namePlate.X + namePlate.Width + 60 - 568 : x);
    }

    protected override void Fit(string whole)
    {
        message.LineSpacing = 1;
        if (message.Measure(whole).Y > message.Rect.Height) message.LineSpacing = Close;
    }

    protected override string TakeTextBefore()
    {
        var before = message.Value + (isNewLine ? "\n" : "");
        isNewLine = false;
        return before;
    }
}
