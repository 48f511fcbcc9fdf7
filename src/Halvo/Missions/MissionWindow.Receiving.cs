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
            MissionReceiveRewardPopup.Open(new MissionReceiveRewardPopup.Param(mission.rewardData, call.Result, () => Refresh(mission.tabType)));
            PlayRecieveVoice();
        });
    }

    [Layout]
    void OnClickReceiveAllButton() => Service.MultiReceiveReward().OnCompleted(call =>
    {
        if (!call.Success || data == null) return;
        var rewards = data.GetRecievedRewardList(call.Result.receivedUserMissionIds);
        data = new MissionWindowData(call.Result);
        MissionMultiReceiveRewardPopup.Open(new MissionMultiReceiveRewardPopup.Param(call.Result, rewards, () => Refresh(data.GetDefaultTabType())));
        PlayRecieveVoice();
    });

    void Refresh(TabType tabType)
    {
        if (this.IsGone()) return;
        SetTabType(tabType);
        SetTabNotification();
        SetupMultiReceiveButtonShield();
        generalHeader.SetupCoinAndStone();
    }

    static void PlayRecieveVoice() => BaseScene.PlayVoice(NpcWordsMasterData.GetData("mission_window_recieved", NpcId).GetPlayVoiceName(), NpcId);
}
