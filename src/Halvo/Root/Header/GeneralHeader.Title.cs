using System;
using System.Linq;
using System.Numerics;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The plate with the screen's name, the icon beside it, and the line that explains the screen and runs through the bar.</summary>
public sealed partial class GeneralHeader
{
    /// <summary>Room on the plate beside the text: the part that runs off the screen, the icon, the slanted end.</summary>
    const float ConstFontSizeBgBaseWidth = 384;
    const float HeaderBgMaxLength = 660;
    const float TitleSlideDuration = 0.5f;

    string headerTitle = "";
    HeaderContentMinimumData? headerContent;
    Tween? titleSlide;

    public enum HeaderIconType
    {
        Gacha = 0,
        Shop = 1,
        Collection = 2,
        Cafe = 3,
        Arena = 4,
        Faction = 5,
    }

    public string contentKey { get; private set; } = "";

    HeaderIcon Icon => field ??= new HeaderIcon(sceneManager, headerSymbol, symbolButton, symbolButtonEffect, PlaceTitle);

    RunningLine Line => field ??= new RunningLine(this, descriptionText, headerBackButtonRoot.Rect);

    public GeneralHeader ShowHeaderTitle(string title)
    {
        headerTitle = title;
        titleRoot.Active = true;
        titleText.Value = title;
        var button = headerButtonRoot.Active ? headerButtonRoot.Rect.Width : 0;
        var natural = titleText.PreferredWidth + ConstFontSizeBgBaseWidth;
        var isTooLong = natural + button > HeaderBgMaxLength;
        var scale = isTooLong ? (HeaderBgMaxLength - button) / natural : 1;
        // A long name ends before the button beside it.
        if (isTooLong && button > 0) scale = Math.Min(scale, (HeaderBgMaxLength - ConstFontSizeBgBaseWidth - button) / titleText.PreferredWidth);
        titleText.Rect.LocalScale = new Vector3(scale, 1, 1);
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

    public GeneralHeader ShowHeaderIcon(HeaderIconType iconType)
    {
        if (iconType == HeaderIconType.Faction) Icon.ShowFaction();
        else Icon.Show(headerIconSprites[(int)iconType]);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(Sprite sprite)
    {
        Icon.Show(sprite);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(UserSymbolSettingData setting)
    {
        Icon.Show(setting);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(TeamSymbolSettingData setting)
    {
        Icon.Show(setting);
        return this;
    }

    public GeneralHeader HideHeaderIcon()
    {
        Icon.Hide();
        return this;
    }

    public void DisposeSymbol() => headerSymbol.Dispose();

    public GeneralHeader SetHeaderContent(string contentKey)
    {
        setupKey = contentKey;
        FindContent(contentKey);
        ShowHeaderContent();
        return this;
    }

    /// <summary>The line begins anew.</summary>
    public void ShowHeaderContent() => Line.Run(headerContent?.description ?? "");

    [Layout] void OnClickSymbolHeader() => Icon.Click();

    void FindContent(string key)
    {
        titleSlide?.Finish();
        titleRoot.Active = false;
        headerContent = key != "" && GameDb.TableExists<HeaderContentMinimumData>() ? MasterData.headercontents.FirstOrDefault(row => row.contentKey == key) : null;
        contentKey = key;
    }

    void PlaceTitle(bool isBehindIcon) =>
        titleText.Rect.AnchoredPosition = (isBehindIcon ? titleTextRectDefaultPosition : titleTextRectHideEmblemPosition).AnchoredPosition;
}
