using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Counts in a text.</summary>
public sealed class CountupScore : CountupNumber
{
    [Layout("format")] string _format = "{0:#,0}";
    [Layout("value")] Text? _value = null;

    /// <summary>The named text, or the one on the same object.</summary>
    public Text value => _value ??= Get<Text>()!;

    public Color color
    {
        get => value.Color;
        set => this.value.Color = value;
    }

    /// <summary>Seen with the next value.</summary>
    public void SetScoreFormat(string format) => _format = format;

    protected override void Draw(long value) => this.value.Value = string.Format(CultureInfo.InvariantCulture, _format, value);
}
