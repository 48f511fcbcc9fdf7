using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The short question before a sale: what goes, and the coins before and after.</summary>
public sealed class EquipItemSellPopup : PopupCustomContentBase<GeneralPopup>
{
    const int Cell = 118, Edges = 150, Above = 190;

    [Layout] GridLayout grid = null!;
    [Layout] Text text = null!;

    public static GeneralPopup Open(EquipItemSellPopupParam param, Action onOk, Action? onCancel = null) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("確認").SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<EquipItemSellPopup>(), param)
        .OnClickOkButton(onOk).OnClickCancelButton(() => onCancel?.Invoke()).Open();

    public override void InitWithParam(object popupParam)
    {
        var (before, items) = (EquipItemSellPopupParam)popupParam;
        grid.Columns = items.Count < 10 ? 5 : 7;
        var size = new System.Numerics.Vector2(Math.Min(grid.Columns, items.Count), (items.Count + grid.Columns - 1) / grid.Columns) * Cell;
        grid.Rect.Size = size;
        Rect.Size = new(grid.Columns * Cell + Edges, size.Y + Above);
        popup.SetSize(Rect.Size);
        foreach (var item in items) ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, grid.Object).SetData(item);
        text.Value = string.Create(CultureInfo.InvariantCulture, $"所持金 {before:#,0} → {before + items.Sum(static item => (long)(item.battleItemData?.priceForSell ?? 0)):#,0}");
    }
}

public sealed record EquipItemSellPopupParam(long beforeCoin, IReadOnlyList<UserBattleItemData> userBattleItems);
