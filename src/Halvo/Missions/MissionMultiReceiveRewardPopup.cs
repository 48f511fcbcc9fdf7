using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All rewards at once: up to five, or one of each kind.</summary>
public sealed class MissionMultiReceiveRewardPopup : PopupCustomContentBase<GeneralPopup>
{
    const int MaxIconColumns = 5;
    const float Low = 336, High = 408;

    [Layout] Text message = null!;
    [Layout] Text alertLabel = null!;
    [Layout] SceneObject iconContainerRoot = null!;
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
        popup.SetTitle(param.response.receivedUserMissionIds.Count == 0 ? "アイテムが受け取れません" : "ミッション完了");
        popup.SetHeight(isGearKept ? High : Low);
        Rect.Height = isGearKept ? High : Low;
        message.Value = warnings is [Product.WarnType.Expired] ? MissionReceiveRewardPopup.Expired
            : isFull ? "所持数上限に達したため、\n交換できなかった報酬があります。"
            : isGearKept ? "ミッションを達成し、報酬を受け取りました。"
            : $"ミッションを{param.response.receivedUserMissionIds.Count}件達成し、報酬を受け取りました。";
        alertLabel.Object.Active = isGearKept;
        alertLabel.Value = "装備アイテム所持数が上限に達しました。";
        celebration.Active = iconContainerRoot.Active = !isFull && !isGearKept;
        if (iconContainerRoot.Active) ShowIcons(param.rewardProductList);
        else message.Rect.Y = MissionReceiveRewardPopup.MiddleY;
    }

    public override void OnOpen()
    {
        if (celebration.Active) SoundData.Play(SoundData.SkillGearItemSe.EarnReward);
    }

    void ShowIcons(List<ProductDataWithAmount> rewards)
    {
        if (rewards.Count <= MaxIconColumns)
            foreach (var reward in rewards) Add().SetData(reward);
        else
            foreach (var kind in rewards.GroupBy(static reward => reward.type)) ShowKind([.. kind]);
    }

    /// <summary>With the whole amount, unless the icon stands for several things.</summary>
    void ShowKind(List<ProductDataWithAmount> rewards)
    {
        var (first, total) = (rewards[0], rewards.Sum(static reward => reward.GetRewardAmount()));
        if (first.type is Product.Type.Coin or Product.Type.Stone or Product.Type.Ruby) Add().SetData(new ProductDataWithAmount(first.type, total, 1, null));
        else if (rewards.TrueForAll(reward => reward.productNumber == first.productNumber)) Add().SetData(new ProductDataWithAmount(first, total));
        else Add().SetData((ProductData)first);
    }

    ItemThumbnailWithAmount Add() => ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack,
        SceneObject.Instantiate(icon, iconContainerRoot));
}

public sealed record MissionMultiReceiveRewardPopupParam(UserMissionMultiReceiveRewardResponse response, List<ProductDataWithAmount> rewardProductList, Action? onClose);
