/*
 * Hosts the coin exchange in a popup: Show hands it Close as the way out and sets the header up
 * for coins and stones once the mode is Result. When stones have been bought above it, only the
 * amounts are shown anew.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>Changes stones into coins over any screen.</summary>
public sealed class PurchaseCoinPopupScene : PurchasePopupScene, IStonePurchaseableScene
{
    [Layout] CoinExchange exchange = null!;

    public static void Open(SceneManager sceneManager, Action? onClose) => Open<PurchaseCoinPopupScene>(sceneManager, onClose);

    public void OnStonePurchased() => exchange.ShowAmounts();

    protected override void Show() => exchange.Setup(mode =>
    {
        if (mode == CoinExchange.Mode.Result) generalHeader.SetupCoinAndStone();
    }, Close);
}
