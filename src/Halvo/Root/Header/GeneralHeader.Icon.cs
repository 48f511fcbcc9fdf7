using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The icon or emblem beside the title. The player's own emblem and the team's flag lead to their editor.</summary>
public sealed partial class GeneralHeader
{
    const float HomeFadeDuration = 0.3f;

    Action? onClickSymbol;

    public enum HeaderIconType
    {
        Gacha = 0,
        Shop = 1,
        Collection = 2,
        Cafe = 3,
        Arena = 4,
        Faction = 5,
    }

    public GeneralHeader ShowHeaderIcon(HeaderIconType iconType)
    {
        if (iconType != HeaderIconType.Faction) return ShowHeaderIcon(headerIconSprites[(int)iconType]);
        if (!TutorialUtil.GetIsFactionDecided()) return HideHeaderIcon();
        redrawIcon = () => ShowHeaderIcon(iconType);
        ShowSymbol(null);
        if (Player?.GetFactionData() is not { } faction) return this;
        SetUserSymbolSize();
        headerSymbol.Setup(faction.id, FactionData.FactionEmblemType.Size110x110);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(Sprite sprite)
    {
        redrawIcon = () => ShowHeaderIcon(sprite);
        headerSymbol.Object.Active = true;
        headerSymbol.SetUserSize();
        headerSymbol.Setup(sprite);
        // Now that it has the picture's size.
        headerSymbol.FixParentSize();
        PlaceTitle(titleTextRectDefaultPosition);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(UserSymbolSettingData setting)
    {
        redrawIcon = () => ShowHeaderIcon(setting);
        ShowSymbol(OpenUserSymbols);
        SetUserSymbolSize();
        headerSymbol.Setup(setting);
        return this;
    }

    public GeneralHeader ShowHeaderIcon(TeamSymbolSettingData setting)
    {
        redrawIcon = () => ShowHeaderIcon(setting);
        ShowSymbol(() => OpenSymbols(SymbolScene.Style.Team));
        headerSymbol.Setup(setting);
        headerSymbol.SetTeamSize();
        headerSymbol.FixParentSize();
        return this;
    }

    public GeneralHeader HideHeaderIcon()
    {
        redrawIcon = null;
        headerSymbol.Object.Active = false;
        SetSymbolAction(null);
        PlaceTitle(titleTextRectHideEmblemPosition);
        return this;
    }

    public void DisposeSymbol() => headerSymbol.Dispose();

    [Layout]
    void OnClickSymbolHeader()
    {
        if (symbolButtonEffect.Enabled) onClickSymbol?.Invoke();
    }

    void ShowSymbol(Action? onClick)
    {
        headerSymbol.Object.Active = true;
        SetSymbolAction(onClick);
        PlaceTitle(titleTextRectDefaultPosition);
    }

    void SetSymbolAction(Action? onClick)
    {
        onClickSymbol = onClick;
        symbolButtonEffect.Enabled = onClick != null;
        symbolButton.SetOnClickSe(onClick != null ? SoundData.ButtonSe.BasicButton : SoundData.ButtonSe.None);
    }

    void SetUserSymbolSize()
    {
        headerSymbol.SetUserSize();
        headerSymbol.FixParentSize();
    }

    void PlaceTitle(UiRect place) => titleText.Rect.AnchoredPosition = place.AnchoredPosition;

    void OpenUserSymbols()
    {
        if (sceneManager.GetActiveScene<MyPageTopScene>() is not { } home) OpenSymbols(SymbolScene.Style.User);
        else home.HideUI(() => home.DisapearBackground(HomeFadeDuration, () => OpenSymbols(SymbolScene.Style.User)));
    }

    void OpenSymbols(SymbolScene.Style style) => sceneManager.ChangeScene<SymbolScene>(new SymbolScene.Param(style, SymbolScene.Mode.List));
}
