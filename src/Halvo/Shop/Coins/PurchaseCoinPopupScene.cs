using System;
using Engine;

namespace Halvo;

/// <summary>Changes stones into coins over any screen.</summary>
public sealed class PurchaseCoinPopupScene : PopupSceneRoot
{
    [Layout] CoinExchange exchange = null!;

    Action? onClose;

    public static void Open(SceneManager sceneManager, Action? onClose) => Open<PurchaseCoinPopupScene>(sceneManager, new Param(onClose));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        onClose = (sceneParam as Param)?.onClose;
    }

    protected override void Init()
    {
        base.Init();
        onClose = null;
    }

    protected override void Show() => exchange.Setup(mode =>
    {
        if (mode == CoinExchange.Mode.Result) generalHeader.SetupCoinAndStone();
    }, Close);

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<PurchaseCoinPopupScene>();
        onClose?.Invoke();
    }

    sealed record Param(Action? onClose);
}
