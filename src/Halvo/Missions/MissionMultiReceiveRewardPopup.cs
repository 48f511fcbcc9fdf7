using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All rewards at once.</summary>
public sealed class MissionMultiReceiveRewardPopup : PopupCustomContentBase<GeneralPopup>
{
    const int MaxIconColumns = 5;
    const float Low = 336, High = 408;

    [Layout] Text message = null!;
    [Layout] Text alertLabel = null!;
    [Layout] RowLayout iconContainerRoot = null!;
    [Layout] SceneObject celebration = null!;
    [Layout] Template icon = null!;

    public static GeneralPopup Open(MissionMultiReceiveRewardPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<MissionMultiReceiveRewardPopup>(), param)
        .OnClose(() => param.onClose?.Invoke()).Open();

    public override void InitWithParam(object popupParam)
    {
        var param = (MissionMultiReceiveRewardPopupParam)popupParam;
        var warnings = param.response.warnTypes;
        var isFull = warnings.Exists(warning => warning is not (Product.WarnType.None or Product.WarnType.BattleItemOverflow));
        var isGearKept = !isFull && warnings.Contains(Product.WarnType.BattleItemOverflow);
        var isNothing = param.response.receivedUserMissionIds.Count == 0;
        popup.SetTitle(isNothing ? "アイテムが受け取れません" : "ミッション完了");
        popup.SetHeight(isGearKept ? High : Low);
        Rect.Height = isGearKept ? High : Low;
        message.Value = isFull ? "所持数上限に達したため、\n交換できなかった報酬があります。"
            : isNothing ? MissionReceiveRewardPopup.Expired
            : isGearKept ? "ミッションを達成し、報酬を受け取りました。"
            : $"ミッションを{param.response.receivedUserMissionIds.Count}件達成し、報酬を受け取りました。";
        alertLabel.Object.Active = isGearKept;
        alertLabel.Value = "装備アイテム所持数が上限に達しました。";
        celebration.Active = iconContainerRoot.Object.Active = !isFull && !isGearKept && !isNothing;
        if (iconContainerRoot.Object.Active) ShowIcons(param.rewardProductList, param.response.receivedUserMissionIds.Count);
        else message.Rect.Y = MissionReceiveRewardPopup.MiddleY;
    }

    public override void OnOpen()
    {
        if (celebration.Active) SoundData.Play(SoundData.SkillGearItemSe.EarnReward);
    }

    /// <summary>
    /// One icon for each mission, as long as they have room and each has brought a single thing; else equal things are added up.
    /// Nothing that was received is left out: the icons become smaller instead.
    /// </summary>
    void ShowIcons(List<ProductDataWithAmount> rewards, int missions)
    {
        var shown = rewards.Count <= Math.Min(missions, MaxIconColumns) ? rewards : Sum(rewards);
        foreach (var reward in shown) Add().SetData(reward);
        var scale = MathF.Min(iconContainerRoot.Rect.Width / iconContainerRoot.PreferredWidth, 1);
        iconContainerRoot.Rect.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>Equal things count together, in the order in which they came.</summary>
    static List<ProductDataWithAmount> Sum(List<ProductDataWithAmount> rewards) =>
        [.. rewards.GroupBy(static reward => (reward.type, Number: IsMoney(reward) ? 0 : reward.productNumber)).Select(static kind => Sum(kind.First(), kind.Sum(static reward => reward.GetRewardAmount())))];

    static ProductDataWithAmount Sum(ProductDataWithAmount first, int total) => IsMoney(first) ? new(first.type, total, 1, null) : new(first, total);

    /// <summary>Its number is its amount.</summary>
    static bool IsMoney(ProductDataWithAmount reward) => reward.type is Product.Type.Coin or Product.Type.Stone or Product.Type.Ruby;

    ItemThumbnailWithAmount Add() => ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack,
        SceneObject.Instantiate(icon, iconContainerRoot.Object));
}

public sealed record MissionMultiReceiveRewardPopupParam(UserMissionMultiReceiveRewardResponse response, List<ProductDataWithAmount> rewardProductList, Action? onClose);
