/*
 * Leads the player from the list of offers through a question to the exchange and its result. The
 * list gets this object and reports a click to OnClickListItemButton; confirm then calls Exchange
 * or ShowList, and resultManager ends in onEnd or back at the list. The onChange callback hears of
 * each step, so its owner can follow. Setup must run before the others, and user data must be
 * present, since the amounts are read live from it.
 */
using System;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>List, question, result: one of them is seen, and the next one fades in while nothing can be touched.</summary>
public sealed class CoinExchange : BaseScript, IUiComponent, IShopCoinExchange
{
    const double FadeSeconds = 8 * Const.spf, CountSeconds = 0.5;

    [Layout] CanvasGroup listGroup = null!;
    [Layout] CanvasGroup confirmGroup = null!;
    [Layout] ShopCoinExchangeList list = null!;
    [Layout] ShopCoinExchangeConfirm confirm = null!;
    [Layout] ShopPurchaseAnimationManager resultManager = null!;
    [Layout] Text havingStoneAmountText = null!;
    [Layout] Text havingCoinAmountText = null!;

    /// <summary>
    /// Told of a new mode before the fade to it begins.
    /// </summary>
    Action<Mode>? onChange;
    Action? onEnd;

    public enum Mode { List = 1, Confirm = 2, Result = 3, Complete = 4 }

    static int Stones => MyUserData.Instance!.stoneHavingAmount;

    static int Coins => (int)MyUserData.Instance!.user.coin;

    /// <param name="onChange">Told what is seen from now on.</param>
    /// <param name="onEnd">What follows an exchange; the list if nothing else.</param>
    public void Setup(Action<Mode> onChange, Action? onEnd = null)
    {
        (this.onChange, this.onEnd) = (onChange, onEnd);
        // The coin text is handed over because the result changes it; the stone text is counted in
        // Exchange.
        resultManager.Init(() => onChange(Mode.Complete), onEnd ?? ShowList, havingCoinAmountText);
        resultManager.Hide();
        list.SetData(this);
        (listGroup.Alpha, confirmGroup.Alpha) = (1, 0);
        (listGroup.Object.Active, confirmGroup.Object.Active) = (true, false);
        ShowAmounts();
    }

    public void ShowAmounts()
    {
        // The invariant culture keeps the separators the same on any system language.
        havingStoneAmountText.Value = Stones.ToString(Const.ThreeDigitComma, System.Globalization.CultureInfo.InvariantCulture);
        havingCoinAmountText.Value = Coins.ToString(Const.ThreeDigitComma, System.Globalization.CultureInfo.InvariantCulture);
    }

    public void OnClickListItemButton(ExchangeStoneToCoinData item)
    {
        confirm.Setup(item, () => Exchange(item), ShowList);
        onChange?.Invoke(Mode.Confirm);
        Fade(listGroup, confirmGroup);
    }

    public void ShowList()
    {
        resultManager.Hide();
        onChange?.Invoke(Mode.List);
        Fade(confirmGroup, listGroup);
    }

    void Exchange(ExchangeStoneToCoinData item)
    {
        // Both amounts are taken before the call, since Stones and Coins show the new values
        // afterwards and the counting needs a start.
        var (stones, before, purchase) = (Stones, Coins, item.coin + item.bonusCoin);
        Services.Get<ShopService>().Coin(item.id).OnCompleted(call =>
        {
            // On failure the question stays open. If this object went away during the call, there
            // is nothing left to show the result on.
            if (!call.Success || this.IsGone()) return;
            resultManager.Setup(item, () =>
            {
                onChange?.Invoke(Mode.Result);
                // Hidden without a fade, as the result takes over at once.
                confirmGroup.Object.Active = false;
                ShopPurchaseAnimationManager.Count(havingStoneAmountText, stones, Stones, CountSeconds);
                // The last argument is true when fewer coins arrived than were bought: from 9,900
                // to 10,000 is 100, less than a purchase of 500.
                resultManager.Play(purchase, before, Coins, ShopPurchaseAnimationManager.PurchaseType.Coin, Coins - before < purchase);
            }, onEnd == null ? null : item.explanation + "を購入しました");
        });
    }

    static void Fade(CanvasGroup from, CanvasGroup to)
    {
        // Held until both fades are over, so that no button of either group can be pressed
        // halfway.
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        // Made invisible before it is activated, or it would flash up at its old alpha.
        to.Alpha = 0;
        to.Object.Active = true;
        // The fades run one after the other, so a change takes twice FadeSeconds and the groups
        // are not seen together.
        new Sequence().Append(from.FadeTo(0, FadeSeconds)).Call(() => from.Object.Active = false).Append(to.FadeTo(1, FadeSeconds)).OnEnd(wait.Dispose);
    }
}
