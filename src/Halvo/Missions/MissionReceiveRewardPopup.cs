using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The reward of one mission is handed over, or the reason why not.</summary>
public sealed class MissionReceiveRewardPopup : PopupCustomContentBase<GeneralPopup>
{
    /// <summary>Where the message stands when nothing lies below it.</summary>
    public const float MiddleY = -128;

    /// <summary>The day of the mission has ended while it stood in the open list.</summary>
    public const string Expired = "受け取り期限が過ぎているため、\n報酬を受け取れませんでした。";

    const float Low = 336, High = 408;
    const int NagiId = 9000;
    const double Peek = 0.12;

    [Layout] Text message = null!;
    [Layout] Text alertLabel = null!;
    [Layout] UiRect thumbnailRoot = null!;
    [Layout] Template place = null!;
    [Layout] SceneObject celebration = null!;

    /// <summary>Light and paper behind the popup, as long as it is open.</summary>
    [Layout] CanvasGroup festival = null!;

    [Layout] CharacterImage nagi = null!;

    MissionReceiveRewardPopupParam param = null!;

    public static GeneralPopup Open(MissionReceiveRewardPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<MissionReceiveRewardPopup>(), param)
        .OnClose(() => param.onClose?.Invoke()).Open();

    public override void InitWithParam(object popupParam)
    {
        param = (MissionReceiveRewardPopupParam)popupParam;
        var warning = param.receiveRewardResponse.warnType;
        var isReceived = warning is Product.WarnType.None or Product.WarnType.BattleItemOverflow;
        var isGearKept = warning == Product.WarnType.BattleItemOverflow;
        popup.SetTitle(isReceived ? "ミッション完了" : "アイテムが受け取れません");
        popup.SetHeight(isGearKept ? High : Low);
        Rect.Height = isGearKept ? High : Low;
        message.Value = isReceived ? "ミッションを完了し、報酬を受け取りました。"
            : warning == Product.WarnType.Expired ? Expired : "所持数上限に達したため、\n交換することができませんでした。";
        alertLabel.Object.Active = isGearKept;
        alertLabel.Value = "装備アイテム所持数が上限に達しました。";
        celebration.Active = thumbnailRoot.Object.Active = isReceived;
        if (!isReceived)
        {
            message.Rect.Y = MiddleY;
            return;
        }
        popup.PutBehind(festival.Object);
        foreach (var reward in param.rewards)
            ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, SceneObject.Instantiate(place, thumbnailRoot.Object)).SetData(reward);
        nagi.SetupByNpcId(NagiId).OnCompleted(_ => nagi.SetFaceType(Npc.FacialExpressionType.Happy));
        nagi.Rect.Y -= nagi.Rect.Height / 2;
    }

    public override void OnOpen()
    {
        if (!celebration.Active) return;
        festival.Object.Active = true;
        festival.FadeTo(1, 0.12);
        BaseScene.PlaySe("se_box_up");
        thumbnailRoot.LocalScale = new Vector3(1.2f, 1.2f, 1);
        thumbnailRoot.ScaleTo(1, 0.16).Ease(Ease.OutBack);
        nagi.Rect.MoveTo(nagi.Rect.X, nagi.Rect.Y + nagi.Rect.Height / 2, 0.2).Delay(Peek).Ease(Ease.OutBack);
    }

    public override void OnWillHide()
    {
        if (festival.Object.Active) festival.FadeTo(0, 0.06);
    }
}

public sealed record MissionReceiveRewardPopupParam(List<ProductDataWithAmount> rewards, UserMissionReceiveRewardResponse receiveRewardResponse, Action? onClose);
