using System;
using Engine;

namespace Halvo;

/// <summary>A caption, as large as its text. Lines of the script run on in it; only "\n" begins a new one.</summary>
public sealed class StoryAdvMessageMiddle : StoryAdvMessageBase
{
    const float Widest = 1110;

    [Layout] UiRect window = null!;

    /// <summary>Left and right of the text.</summary>
    [Layout] float margin = 60;

    /// <summary>Above the lower edge of the page.</summary>
    public float top => window.Y + window.Height;

    protected override void Fit(string whole)
    {
        var size = message.Measure(whole);
        window.Size = new(Math.Min(size.X + 2 * margin, Widest), size.Y + 56);
    }
}
