using System;
using Ardun;

namespace Halvo;

/// <summary>The bar as the present screen has set it up. If the next screen does not open, all of it comes back, whatever that one has changed.</summary>
public sealed partial class GeneralHeader
{
    Kept? kept;

    void Keep() => kept = !isShowing() ? null : new Kept(
        GetSetting(), contentKey, headerBackButtonRoot.Active, headerLabelButtonRoot.Active ? headerLabelButtonText.Value : null,
        onClickHeaderBackButton, onClickHeaderBackButtonOnce, askBeforeHome, onClickHeaderButton, Icon.State);

    void BringBack()
    {
        if (kept is not { Setting: var setting })
        {
            HideImmediately();
            return;
        }
        (displayType, setupKey, meritPoint, meritRank) = (setting.displayType, setting.setupKey, setting.meritPoint, setting.meritRank);
        if (displayType == DisplayType.MeritPoint) meritPointController.Setup(meritPoint, meritRank, isUpdate: false);
        Icon.BringBack(kept.Icon);
        FindContent(kept.ContentKey);
        SetupNameButton(kept.OnButton, kept.ButtonLabel);
        headerButtonRoot.Active = setting.headerButtonDisplay;
        headerBackButtonRoot.Active = kept.HasWayHome;
        (onClickHeaderBackButton, onClickHeaderBackButtonOnce, askBeforeHome) = (kept.OnWayHome, kept.OnWayHomeOnce, kept.AskBeforeHome);
        headerTitle = setting.headerTitle;
        if (setting.headerTitleDispley) ShowHeaderTitle(headerTitle);
        ShowImmediately();
    }

    sealed record Kept(
        Setting Setting, string ContentKey, bool HasWayHome, string? ButtonLabel,
        Action? OnWayHome, Func<Operation>? OnWayHomeOnce, Action<Action>? AskBeforeHome, Action? OnButton, (Action? Redraw, Action? OnClick) Icon);
}
