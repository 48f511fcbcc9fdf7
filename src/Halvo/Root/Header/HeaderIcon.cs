using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The icon or emblem beside the title. The player's own emblem and the team's flag lead to their editor.</summary>
/// <param name="sceneManager">Opens the editors.</param>
/// <param name="emblem">Shows the icon.</param>
/// <param name="button">Lies under it.</param>
/// <param name="press">Only moves where a tap leads somewhere.</param>
/// <param name="makeRoom">Called with whether there is an icon: the title begins behind it.</param>
sealed class HeaderIcon(SceneManager sceneManager, Symbol emblem, ButtonBase button, PressEffect press, Action<bool> makeRoom)
{
    const float HomeFadeDuration = 0.3f;

    /// <summary>Draws the present icon once more; null without one.</summary>
    Action? redraw;
    Action? onClick;

    /// <summary>What is shown now, to bring it back later.</summary>
    public (Action? Redraw, Action? OnClick) State => (redraw, onClick);

    public void BringBack((Action? Redraw, Action? OnClick) state)
    {
        if (redraw == state.Redraw) return;
        (state.Redraw ?? Hide)();
        SetAction(state.OnClick);
    }

    public void ShowFaction()
    {
        if (!TutorialUtil.GetIsFactionDecided())
        {
            Hide();
            return;
        }
        redraw = ShowFaction;
        Show(onClick: null);
        if (MyUserData.Instance?.GetFactionData() is not { } faction) return;
        FitUserSize();
        emblem.Setup(faction.id, FactionData.FactionEmblemType.Size110x110);
    }

    /// <summary>A tap does what it did before.</summary>
    public void Show(Sprite sprite)
    {
        redraw = () => Show(sprite);
        emblem.Object.Active = true;
        emblem.SetUserSize();
        emblem.Setup(sprite);
        // Now that it has the picture's size.
        emblem.FixParentSize();
        makeRoom(true);
    }

    public void Show(UserSymbolSettingData setting)
    {
        redraw = () => Show(setting);
        Show(OpenUserSymbols);
        FitUserSize();
        emblem.Setup(setting);
    }

    public void Show(TeamSymbolSettingData setting)
    {
        redraw = () => Show(setting);
        Show(() => OpenSymbols(SymbolScene.Style.Team));
        emblem.Setup(setting);
        emblem.SetTeamSize();
        emblem.FixParentSize();
    }

    public void Hide()
    {
        redraw = null;
        emblem.Object.Active = false;
        SetAction(null);
        makeRoom(false);
    }

    public void Click()
    {
        if (press.Enabled) onClick?.Invoke();
    }

    void Show(Action? onClick)
    {
        emblem.Object.Active = true;
        SetAction(onClick);
        makeRoom(true);
    }

    void SetAction(Action? onClick)
    {
        this.onClick = onClick;
        press.Enabled = onClick != null;
        button.SetOnClickSe(onClick != null ? SoundData.ButtonSe.BasicButton : SoundData.ButtonSe.None);
    }

    void FitUserSize()
    {
        emblem.SetUserSize();
        emblem.FixParentSize();
    }

    void OpenUserSymbols()
    {
        if (sceneManager.GetActiveScene<MyPageTopScene>() is not { } home) OpenSymbols(SymbolScene.Style.User);
        else home.HideUI(() => home.DisapearBackground(HomeFadeDuration, () => OpenSymbols(SymbolScene.Style.User)));
    }

    void OpenSymbols(SymbolScene.Style style) => sceneManager.ChangeScene<SymbolScene>(new SymbolScene.Param(style, SymbolScene.Mode.List));
}
