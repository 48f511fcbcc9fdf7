using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The plate with the screen's name.</summary>
public sealed partial class GeneralHeader
{
    /// <summary>Room on the plate beside the text: the part that runs off the screen, the icon, the slanted end.</summary>
    const float ConstFontSizeBgBaseWidth = 384;
    const float HeaderBgMaxLength = 660;
    const float TitleSlideDuration = 0.5f;

    string headerTitle = "";
    Tween? titleSlide;

    public GeneralHeader ShowHeaderTitle(string title)
    {
        headerTitle = title;
        titleRoot.Active = true;
        titleText.Value = title;
        var button = headerButtonRoot.Active ? headerButtonRoot.Rect.Width : 0;
        var natural = titleText.PreferredWidth + ConstFontSizeBgBaseWidth;
        var isTooLong = natural + button > HeaderBgMaxLength;
        titleText.Rect.LocalScale = new Vector3(isTooLong ? (HeaderBgMaxLength - button) / natural : 1, 1, 1);
        sizeBgImage.Rect.Width = Math.Min(natural + button, HeaderBgMaxLength);
        return this;
    }

    public GeneralHeader HideHeaderTitle()
    {
        titleRoot.Active = false;
        return this;
    }

    public void ShowTitleWithAnimation(string title)
    {
        // From where it rests: a plate that is still sliding would never find back there.
        titleSlide?.Finish();
        ShowHeaderTitle(title);
        var plate = titleRoot.Rect;
        var place = plate.X;
        plate.X = place - sizeBgImage.Rect.Width;
        titleSlide = plate.MoveXTo(place, TitleSlideDuration);
    }

    public void HideTitleWithAnimation()
    {
        titleSlide?.Finish();
        var plate = titleRoot.Rect;
        var place = plate.X;
        titleSlide = plate.MoveXTo(place - sizeBgImage.Rect.Width, TitleSlideDuration).OnComplete(() =>
        {
            plate.X = place;
            titleRoot.Active = false;
        });
    }

    public void SetHeaderTitleColor(Color color) => titleText.Color = color;
}
