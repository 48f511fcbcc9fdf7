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

    public static GeneralPopup Open(Param param) => ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<MissionMultiReceiveRewardPopup>(), param)
        .OnClose(() => param.onClose?.Invoke()).Open();

    public override void InitWithParam(object popupParam)
    {
        var param = (Param)popupParam;
        var warnings = param.response.warnTypes;
        var isFull = warnings.Exists(warning => warning is not (Product.WarnType.None or Product.WarnType.BattleItemOverflow));
        var isGearKept = !isFull && warnings.Contains(Product.WarnType.BattleItemOverflow);
        popup.SetTitle(param.response.receivedUserMissionIds.Count == 0 ? "アイテムが受け取れません" : "ミッション完了");
        popup.SetHeight(isGearKept ? High : Low);
        Rect.Height = isGearKept ? High : Low;
        message.Value = isFull ? "所持数上限に達したため、\n交換できなかった報酬があります。"
            : isGearKept ? "ミッションを達成し、報酬を受け取りました。"
            : $"ミッションを{param.rewardProductList.Count}件達成し、報酬を受け取りました。";
        alertLabel.Object.Active = isGearKept;
        alertLabel.Value = "装備アイテム所持数が上限に達しました。";
        celebration.Active = iconContainerRoot.Active = !isFull && !isGearKept;
        if (iconContainerRoot.Active) ShowIcons(param.rewardProductList);
    }

    public override void OnOpen()
    {
        if (celebration.Active) BaseScene.PlaySe("se_box_up");
    }

    void ShowIcons(List<ProductDataWithAmount> rewards)
    {
        var shown = rewards.Count <= MaxIconColumns ? rewards : rewards.DistinctBy(reward => reward.type);
        foreach (var reward in shown)
        {
            var place = SceneObject.Instantiate(icon, iconContainerRoot);
            ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, place).SetData(reward);
        }
    }

    public sealed record Param(UserMissionMultiReceiveRewardResponse response, List<ProductDataWithAmount> rewardProductList, Action? onClose);
}
