using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Everything there is to do, what it brings, and the way to take it.</summary>
public sealed class MissionWindow : SceneRoot, ILinkTarget, IFollowsClock
{
    const int NpcId = 9000;

    [Layout] MissionTabManager tabManager = null!;
    [Layout] MissionList list = null!;
    [Layout] ShowHideTween shieldShowHide = null!;
    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] ShowHideTween footerShowHide = null!;
    [Layout] ShowHideTween listShowHide = null!;
    [Layout] GenericButton multiReceiveButton = null!;
    [Layout] CharacterImage character = null!;
    [Layout] FlyingRewards flyingRewards = null!;

    Param? sceneParam;
    MissionWindowData? data;
    TabType shownTab;
    bool isClosing;

    public enum TabType { Normal = 0, Daily = 1, Weekly = 2, Event = 3, Ordeal = 4 }

    static UserMissionService Service => Services.Get<UserMissionService>();

    static bool IsPlain => FeatureSwitch.HideDailyWeeklyMissionTab.IsEnable();

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        this.sceneParam = sceneParam as Param;
    }

    public override void StartScene()
    {
        base.StartScene();
        tabManager.Setup(this);
        shieldShowHide.Show();
        multiReceiveButton.SetInteractable(false);
        character.SetupByNpcId(NpcId).OnCompleted(_ => character.SetFaceType(Npc.FacialExpressionType.Happy, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Open));
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Service.MissionList(ct).OnCompleted(call =>
        {
            wait.Dispose();
            if (!call.Success)
            {
                OnClickCloseButton();
                return;
            }
            // Without a list that makes sense the window is empty, but it can be closed.
            Guard.Run(() => Begin(new MissionWindowData(call.Result)));
            new Sequence().Append(characterShowHide.Show()).Join(listShowHide.Show()).Append(footerShowHide.Show());
        });
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>The home has a mission button of its own, with its counters.</summary>
    public static object ReadLink(string? text, object? from)
    {
        var tab = text switch { "normal" => TabType.Normal, "weekly" => TabType.Weekly, "event" => TabType.Event, _ => TabType.Daily };
        if (Managers.Get<SceneManager>().GetActiveScene<MyPageTopScene>() is not { } home) return new Param(tab, null);
        home.OnClickMissionButton();
        throw new OperationCanceledException();
    }

    public void SetTabType(TabType tabType, bool isOpening = false)
    {
        if (data == null) return;
        if (IsPlain) tabType = TabType.Normal;
        shownTab = tabType;
        tabManager.SetTabType(tabType);
        list.Setup(this, data.tabDatas[tabType], isOpening);
    }

    /// <summary>While the player looks at them missions end, and others begin.</summary>
    public bool FollowClock(DateTime now)
    {
        if (isClosing || data?.IsOutdated(now) != true) return true;
        if (generalPopupManager.popupCount > 0) return false;
        Service.MissionList(ct).OnCompleted(call =>
        {
            if (!call.Success || isClosing || generalPopupManager.popupCount > 0) return;
            data = new MissionWindowData(call.Result);
            SetTabType(shownTab);
            SetTabNotification();
            SetupMultiReceiveButtonShield();
        });
        return true;
    }

    /// <summary>A mission is in sight, and thereby seen.</summary>
    public void OnDisplayListItem(MissionListItemData row)
    {
        row.itemData.SetRead();
        SetTabNotification();
    }

    public void OnClickReceiveButton(MissionListItemData row)
    {
        var mission = row.itemData;
        Service.ReceiveReward(mission.userMissionData.id, ct).OnCompleted(call =>
        {
            if (!call.Success) return;
            data = new MissionWindowData(call.Result);
            MissionReceiveRewardPopup.Open(new MissionReceiveRewardPopupParam(mission.rewardDatas, call.Result, () =>
                Take(mission.tabType, call.Result.warnType is Product.WarnType.None or Product.WarnType.BattleItemOverflow ? mission.rewardDatas : [])));
            PlayRecieveVoice();
        });
    }

    void Begin(MissionWindowData answer)
    {
        data = answer;
        var wanted = sceneParam?.tabType;
        SetTabType(wanted is { } tab && data.tabDatas[tab].missionCount > 0 ? tab : data.GetDefaultTabType(), isOpening: true);
        SetupMultiReceiveButtonShield();
        SetTabNotification();
    }

    void SetTabNotification()
    {
        foreach (var (tab, shown) in data!.tabDatas)
            if (!IsPlain || tab == TabType.Normal) tabManager.SetNotification(tab, shown.completedMissionCount, shown.hasNew);
    }

    void SetupMultiReceiveButtonShield() => multiReceiveButton.SetInteractable(data!.HasCompletedMission());

    [Layout]
    void OnClickCloseButton()
    {
        if (isClosing) return;
        isClosing = true;
        var completed = data?.completedMissionCount ?? -1;
        if (data != null)
        {
            var hasNew = false;
            foreach (var tab in data.tabDatas.Values) hasNew |= tab.hasNew;
            Preferences.Set(PlayerPrefsKey.MISSION_HAS_NEW_TAB, hasNew ? 1 : 0);
            Preferences.Save();
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(listShowHide.Hide()).Join(characterShowHide.Hide()).Append(footerShowHide.Hide()).Append(shieldShowHide.Hide()).OnComplete(() =>
        {
            var onClose = sceneParam?.onClose;
            sceneManager.DestroyScene<MissionWindow>();
            onClose?.Invoke(completed);
        }).OnEnd(wait.Dispose);
    }

    [Layout]
    void OnClickReceiveAllButton() => Service.MultiReceiveReward().OnCompleted(call =>
    {
        if (!call.Success || data == null) return;
        var rewards = data.GetRecievedRewardList(call.Result.receivedUserMissionIds);
        data = new MissionWindowData(call.Result);
        MissionMultiReceiveRewardPopup.Open(new MissionMultiReceiveRewardPopupParam(call.Result, rewards, () => Take(data.GetDefaultTabType(), rewards)));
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

    /// <param name="onClose">Told how many missions can be received; below 0: unknown.</param>
    public sealed record Param(TabType? tabType, Action<int>? onClose);
}
