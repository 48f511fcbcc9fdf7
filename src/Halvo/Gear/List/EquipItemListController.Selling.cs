/*
 * Runs the sale within the gear list: entering and leaving it, marking pieces through
 * GearSelection, and showing the sum and the coins. OnSelectItem gets the taps on pieces while the
 * mode is not ItemList. Marks, cells and price belong together, so a change of the choice is
 * followed by UpdateContent and ShowPrice. SellComplete clears the choice and reads the gear
 * again, but leaves the mode as it is.
 */
using System;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Choosing what goes to the dealer. The room changes its colours, so that nobody sells by mistake.</summary>
public sealed partial class EquipItemListController
{
    const double RollSeconds = 0.4;
    const double RoomSeconds = 0.2;

    /// <summary>The sums at which the next pile of coins appears.</summary>
    static readonly int[] pileSums = [1, 500, 2000, 5000, 10000];

    Tween? roll;
    /// <summary>
    /// The figure on screen, which trails the real sum during a roll; the next roll starts from it.
    /// </summary>
    long shownPrice;

    [Layout]
    public void OnClickMultiSellButton()
    {
        SetMode(EquipItemListItem.Mode.MultiSell);
        ShowCoins(MyUserData.Instance!.user.coin);
        ShowPrice(0);
    }

    /// <summary>
    /// The popup gets a list of its own, so clearing the selection does not empty it.
    /// </summary>
    [Layout] public void OnClickMultiSellOk() => EquipItemSellPopupWindow.Open(sceneManager, this, [.. selection.Items]);

    [Layout]
    public void OnClickMultiSellCancel()
    {
        DeselectItems();
        SetMode(EquipItemListItem.Mode.ItemList);
    }

    /// <summary>The dealer has paid. One may go on selling.</summary>
    public void SellComplete(long coin)
    {
        // Cleared before reading again, or the sold pieces would still count in the sum and
        // towards the limit.
        DeselectItems();
        Reload();
        ShowCoins(coin);
    }

    public void DeselectItems()
    {
        selection.Clear(_listDatas);
        _alert.Hide();
        _equipItemList.UpdateContent();
        ShowPrice(0);
    }

    /// <summary>The back key leaves the sale first.</summary>
    public bool TryLeaveSale()
    {
        if (mode != EquipItemListItem.Mode.MultiSell) return false;
        OnClickMultiSellCancel();
        return true;
    }

    protected override void Format()
    {
        roll?.Kill();
        base.Format();
    }

    bool OnSelectItem(UserBattleItemData gear)
    {
        if (!gear.IsSellable())
        {
            _alert.Show("このアイテムは売却できません");
            return false;
        }
        // One piece too many leaves the choice as it was; taking one out makes room and hides the
        // alert.
        if (!selection.Toggle(gear, _listDatas)) _alert.Show($"一度に売却できるアイテムは{SelectableCount}個までです");
        else if (!selection.IsFull) _alert.Hide();
        _equipItemList.UpdateContent();
        ShowPrice(selection.Items.Sum(static item => (long)(item.battleItemData?.priceForSell ?? 0)));
        return true;
    }

    void ShowRoom()
    {
        var isSale = mode == EquipItemListItem.Mode.MultiSell;
        _listFooter.Active = !isSale;
        _saleRoom.FadeTo(isSale ? 1 : 0, RoomSeconds);
        if (isSale) _multiSellPanel.Show();
        else _multiSellPanel.Hide();
    }

    void ShowCoins(long coin) => _coin.Value = Math.Min(coin, MasterData.Constant.MAX_USER_COIN_AMOUNT).ToString("#,0", CultureInfo.InvariantCulture);

    void ShowPrice(long price)
    {
        _multiSellExecutionButton.SetInteractable(price > 0);
        // A price of 700 reaches 1 and 500 and gives index 1, the second pile; 0 gives -1 and no
        // coins.
        var pile = Array.FindLastIndex(pileSums, sum => price >= sum);
        _coins.Enabled = pile >= 0;
        if (pile >= 0) _coins.ReplaceSprite(_piles[pile]);
        // Two rolls at once would both write the same figure.
        roll?.Kill();
        roll = Tweens.To(() => shownPrice, shown =>
        {
            shownPrice = shown;
            _sellPrice.Value = shown.ToString("#,0", CultureInfo.InvariantCulture);
        }, price, RollSeconds);
    }
}
