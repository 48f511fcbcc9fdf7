using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A warning with a sign, on a plate that is made for its number of lines.</summary>
public sealed class GeneralPopupMessageAlert : GeneralPopupMessageBase
{
    [Layout] Text text = null!;
    [Layout] UiRect iconRectTransform = null!;
    [Layout] int iconMargin = 0;
    [Layout] Image backgroundRoot = null!;

    /// <summary>The first one is for a single line.</summary>
    [Layout] LineData[] lineDataList = [];

    float paddingWidth;

    public override void Setup(string text, object? popupParam)
    {
        var line = lineDataList[text.Split('\r', '\n').Length - 1];
        backgroundRoot.ReplaceSprite(line.backgroundSprite);
        var height = backgroundRoot.NativeSize.Y;
        backgroundRoot.Rect.SetSizeDeltaY(height);
        Rect.SetSizeDeltaY(height);
        this.text.Rect.X = line.leftPadding;
        iconRectTransform.X = line.leftPadding - iconMargin;
        this.text.Value = text;
        paddingWidth = line.leftPadding + line.rightPadding;
    }

    /// <summary>The plate follows the text, which is squeezed when it would not fit.</summary>
    public override void SetWidth(float width)
    {
        base.SetWidth(width);
        Layout.Now(text.Rect);
        var (wanted, room) = (text.PreferredWidth, width - paddingWidth);
        var scale = wanted > room ? room / wanted : 1;
        text.Rect.LocalScale = new Vector3(scale, 1, 1);
        backgroundRoot.Rect.SetSizeDeltaX(wanted * scale + paddingWidth);
    }

    public sealed class LineData
    {
        [Layout] public Sprite? backgroundSprite = null;
        [Layout] public float leftPadding;
        [Layout] public float rightPadding;
    }
}
