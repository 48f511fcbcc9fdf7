using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Taking rewards: one, or all.</summary>
public sealed partial class MissionWindow
{
    const int NpcId = 9000;

    public void OnClickReceiveButton(MissionListItemData row)
    {
        var mission = row.itemData;
        Service.ReceiveReward(mission.userMissionData.id, ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            data = new MissionWindowData(call.Result);
            MissionReceiveRewardPopup.Open(new MissionReceiveRewardPopup.Param(mission.rewardDatas, call.Result, () =>
                Take(mission.tabType, call.Result.warnType is Product.WarnType.None or Product.WarnType.BattleItemOverflow ? mission.rewardDatas : [])));
            PlayRecieveVoice();
        });
    }

    [Layout]
    void OnClickReceiveAllButton() => Service.MultiReceiveReward().OnCompleted(call =>
    {
        if (!call.Success || data == null) return;
        var rewards = data.GetRecievedRewardList(call.Result.receivedUserMissionIds);
        data = new MissionWindowData(call.Result);
        MissionMultiReceiveRewardPopup.Open(new MissionMultiReceiveRewardPopup.Param(call.Result, rewards, () => Take(data.GetDefaultTabType(), rewards)));
        PlayRecieveVoice();
    });

    /// <summary>The popup has closed: what was in it goes where it belongs, and the list closes the gap.</summary>
    void Take(TabType tabType, List<ProductDataWithAmount> rewards)
    {
        if (this.IsGone()) return;
        flyingRewards.Fly(rewards, generalHeader, generalHeader.SetupCoinAndStone);
        SetTabType(tabType);
        list.MoveUp();
        SetTabNotification();
        SetupMultiReceiveButtonShield();
    }

    static void PlayRecieveVoice() => BaseScene.PlayVoice(NpcWordsMasterData.GetData("mission_window_recieved", NpcId).GetPlayVoiceName(), NpcId);
}
