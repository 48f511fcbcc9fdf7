/*
 * Shows the next featured present as a thumbnail with its amount and the days left. Setup must
 * come first: it resets the panel and decides whether its root is active, and StartEffectLoop
 * follows that decision. Show then plays the entrance.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>The next great present and the days until then.</summary>
public sealed class LoginBonusNextFeaturedReward : Component, IUiComponent
{
    [Layout] ShowHideTween rootShowHide = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text amountText = null!;
    [Layout] HalvoDigitController remainDays = null!;
    [Layout] LoginBonusShine effect = null!;

    ItemThumbnail? thumbnail;

    /// <param name="data">Without such a present nothing is shown.</param>
    /// <param name="onTap">The thumbnail takes taps like everything around it.</param>
    public void Setup(LoginBonusItemData data, Action onTap)
    {
        StopEffectLoop();
        rootShowHide.HideImmediately();
        rootShowHide.Object.Active = data is { hasCurrentReward: true, hasNextFeaturedReward: true };
        if (data is not { currentReward: { } today, nextFeaturedReward: { } great }) return;
        var product = great.GetProductData();
        // The thumbnail is created once and takes new data on later calls.
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot);
        thumbnail.SetData(product).SetOnClick(onTap, isEnableEffect: false);
        // With today on day 5 and the present on day 14 this shows 9; it is at least 1, as the
        // featured day lies after today.
        remainDays.number = great.loginDays - today.loginDays;
        amountText.Value = product.GetDisplayAmountWithoutUnit();
    }

    public Sequence Show() => rootShowHide.Show();

    public void StartEffectLoop()
    {
        if (rootShowHide.Object.Active) effect.StartLoop();
    }

    public void StopEffectLoop() => effect.StopLoop();
}
