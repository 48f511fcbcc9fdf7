using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Sells gear: a warning if something good is among it, the price, and the coins that come in.</summary>
public sealed class EquipItemSellPopupWindow : PopupSceneRoot
{
    const int WindowOffset = 218;
    const int Cell = 90;
    const int CoinRow = 62;
    const int NoticeRow = 44;
    const int WarningHeight = 208;
    const double Frame = Const.spf;
    const double ReadingSeconds = 0.4;
    static readonly Color sold = new(0.5f, 0.5f, 0.5f);

    readonly List<ItemThumbnail> _itemThumbs = [];

    [Layout] Text _headerTitle = null!;
    [Layout] ValuableGearView _leveledRoot = null!;
    [Layout] SceneObject _confirmRoot = null!;
    [Layout] SceneObject _itemRoot = null!;
    [Layout] UiRect _beforeCoinRoot = null!;
    [Layout] Text _beforeCoin = null!;
    [Layout] Image _beforeCoinFlash = null!;
    [Layout] CanvasGroup _cursorCoinCanvas = null!;
    [Layout] Text _afterCoin = null!;
    [Layout] Text _flyDigit = null!;
    [Layout] SceneObject _overflowAlert = null!;
    [Layout] Text _overflowCoinText = null!;
    [Layout] SceneObject _okButton = null!;
    [Layout] SceneObject _cancelButton = null!;
    [Layout] SceneObject _completeButton = null!;

    Sequence? _payment;
    Param _param = null!;
    Mode _mode;
    long _before;
    long _after;

    public enum Mode
    {
        Leveled = 0,
        Confirm = 1,
        Complete = 2,
    }

    public static void Open(SceneManager sceneManager, EquipItemListController controller, IReadOnlyList<UserBattleItemData> userBattleItems) =>
        Open<EquipItemSellPopupWindow>(sceneManager, new Param(controller, MyUserData.Instance!.user.coin, userBattleItems));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
    }

    public override bool TryClose()
    {
        if (_mode == Mode.Complete) OnClickOk();
        else OnClickCancel();
        return true;
    }

    [Layout]
    public void OnClickOk()
    {
        if (_mode == Mode.Leveled) TurnPage();
        else if (_mode == Mode.Confirm) SellProgress();
        else Close();
    }

    protected override void Show()
    {
        _before = _param.beforeCoin;
        _after = _before + _param.userBattleItems.Sum(static item => (long)(item.battleItemData?.priceForSell ?? 0));
        SetupConfirm();
        SetMode(_leveledRoot.Setup(_param.userBattleItems) ? Mode.Leveled : Mode.Confirm);
    }

    /// <summary>The list hears of a sale however the window was closed.</summary>
    protected override void OnClosed()
    {
        _payment?.Kill();
        sceneManager.RemoveScene<EquipItemSellPopupWindow>();
        if (_mode == Mode.Complete) _param.controller.SellComplete(_after);
    }

    /// <summary>The second half of a double tap must not sell what the first one has only read about.</summary>
    void TurnPage()
    {
        SetMode(Mode.Confirm);
        var reading = new ShieldObject(ShieldObject.Type.Clear);
        Tweens.Delay(ReadingSeconds, reading.Dispose);
    }

    void SetMode(Mode mode)
    {
        _mode = mode;
        _headerTitle.Value = mode == Mode.Complete ? "売却完了" : "売却確認";
        _leveledRoot.Object.Active = mode == Mode.Leveled;
        _confirmRoot.Active = mode != Mode.Leveled;
        _okButton.Active = _cancelButton.Active = mode != Mode.Complete;
        _completeButton.Active = mode == Mode.Complete;
        _overflowCoinText.Value = $"持ちきれない{Format(Math.Max(0, _after - MasterData.Constant.MAX_USER_COIN_AMOUNT))}コインは、プレゼントボックスに{(mode == Mode.Complete ? "届きました" : "届きます")}。";
        popupEffect.Rect.Height = WindowOffset + (mode == Mode.Leveled ? WarningHeight : ConfirmHeight());
    }

    int ConfirmHeight() => (_param.userBattleItems.Count + Columns() - 1) / Columns() * Cell + CoinRow + (_after > MasterData.Constant.MAX_USER_COIN_AMOUNT ? NoticeRow : 0);

    int Columns() => _param.userBattleItems.Count < 11 ? 5 : 7;

    void SetupConfirm()
    {
        var items = _param.userBattleItems;
        var columns = Columns();
        for (var i = 0; i < items.Count; i++)
        {
            if (i == _itemThumbs.Count) _itemThumbs.Add(ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, _itemRoot));
            _itemThumbs[i].Reset();
            _itemThumbs[i].SetData(items[i]);
            var inRow = Math.Min(columns, items.Count - i / columns * columns);
            _itemThumbs[i].Rect.AnchoredPosition = new((i % columns - (inRow - 1) / 2f) * Cell, -(i / columns + 0.5f) * Cell);
        }
        var limit = MasterData.Constant.MAX_USER_COIN_AMOUNT;
        _beforeCoin.Value = Format(_before);
        _afterCoin.Value = Format(Math.Min(_after, limit));
        _overflowAlert.Active = _after > limit;
    }

    static string Format(long coins) => coins.ToString("#,0", CultureInfo.InvariantCulture);

    void SellProgress()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserBattleItemService>().Sell([.. _param.userBattleItems.Select(static item => item.id)]).OnCompleted(sale =>
        {
            wait.Dispose();
            if (isDestroiedObject) return;
            if (!sale.Success)
            {
                Close();
                return;
            }
            SetMode(Mode.Complete);
            if (_after <= MasterData.Constant.MAX_USER_COIN_AMOUNT) PlayPayment();
        });
    }

    /// <summary>The gain flies to the coins, which count up; the gear turns grey.</summary>
    void PlayPayment()
    {
        _completeButton.Active = false;
        _flyDigit.Value = "+" + Format(_after - _before);
        _flyDigit.Object.Active = true;
        _flyDigit.Color = _flyDigit.Color.WithAlpha(0);
        var shown = _before;
        _payment = new Sequence()
            .Append(_cursorCoinCanvas.FadeTo(0, 8 * Frame)).Join(_beforeCoinRoot.MoveXTo(0, 8 * Frame))
            .Append(_flyDigit.FadeTo(1, 4 * Frame)).Join(_flyDigit.Rect.MoveYBy(24, 10 * Frame).Ease(Ease.OutQuad))
            .Call(static () => SoundData.Play(SoundData.CommonSe.CountUp))
            .Append(Tweens.To(() => shown, value => _beforeCoin.Value = Format(shown = value), _after, 16 * Frame)).Join(_flyDigit.FadeTo(0, 12 * Frame));
        foreach (var thumb in _itemThumbs) _payment.Join(Tweens.To(() => thumb.color, tint => thumb.color = tint, sold, 8 * Frame));
        _payment.Append(_beforeCoinFlash.FadeTo(0.8f, 2 * Frame)).Append(_beforeCoinFlash.FadeTo(0, 4 * Frame)).OnEnd(() =>
        {
            if (!isDestroiedObject) _completeButton.Active = true;
        });
    }

    public sealed record Param(EquipItemListController controller, long beforeCoin, IReadOnlyList<UserBattleItemData> userBattleItems);
}
