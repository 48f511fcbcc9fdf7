using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Util;

namespace Halvo;

/// <summary>Three of one faction gather for a place, get ready, and look for three others. It only draws what the room's logic knows.</summary>
public sealed partial class BattleMatchingScene : SceneRoot
{
    readonly BattleMatchingState _logicState = new();

    [Layout] BattleMatchingSpotPanel spotPanel = null!;
    [Layout] BattleMatchingRoomPanel roomPanel = null!;
    [Layout] BattleMatchingJoinedUser self = null!;
    [Layout] BattleMatchingJoinedUser[] joinedUsers = [];
    [Layout] GenericButton characterChangeButton = null!;
    [Layout] PlateButton readyButton = null!;
    [Layout] BattleMatchingReminder reminder = null!;
    [Layout] SceneObject sameClassAlert = null!;
    [Layout] Text sameClassAlertText = null!;
    [Layout] SceneObject remainTimeRoot = null!;
    [Layout] Text remainTime = null!;

    [Layout] BattleEmoticonMenu emoticonMenu = null!;

    [Layout] HalvoTransitionFire transition = null!;

    /// <summary>Out of the way while the loading window stands.</summary>
    [Layout] Canvas[] roomCanvases = [];

    [Layout] UiRect countDownRoot = null!;
    [Layout] Image countDownNumber = null!;
    [Layout] SceneObject afterCountDownRoot = null!;

    /// <summary>For one, two and three.</summary>
    [Layout] Sprite[] countDownSprites = [];

    SceneParam _param = null!;
    BattleMatchingLogic? _logic;
    PhaseData? _currentPhaseData;
    bool _nextIsBattleScene, _isBlinkedTime;
    float _sinceClock;
    Routine? _coMoveUp;

    public enum ViewStatus { Default = 0, MemberWaiting = 1, Matching = 2, Leaving = 3 }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (SceneParam)sceneParam;
        _logicState.roomId = _param.roomId;
    }

    public override void InitAsync(Action onComplete)
    {
        var info = Services.Get<FactionService>().TopInfo(ct);
        info.OnCompleted(_ =>
        {
            _currentPhaseData = info.Success ? info.Result.phases.Find(phase => phase.id == info.Result.phaseId) : null;
            if (_currentPhaseData == null)
            {
                if (info.Success) Debug.LogError("currentPhaseData is not allowed null.");
                sceneManager.CancelLoading();
                base.InitAsync(onComplete);
                return;
            }
            _logic = new BattleMatchingLogic(_logicState);
            _logic.onRoomEmoticon += message => PlayEmoticon(message.userId, new EmoticonType(EmoticonType.Category.MultiPlayer, message.emoticonType));
            Connect(() => base.InitAsync(onComplete));
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.Setup(nameof(BattleMatchingScene), GeneralHeader.DisplayType.Description).HideHeaderBackButton().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        _currentViewStatus = ViewStatus.Default;
        sameClassAlert.Active = false;
        HideCountDown();
        transition.Object.Active = false;
        if (LoadingWindow is { } window)
        {
            if (_logic != null) window.SetBattleMatchingLogic(_logic);
            window.Display(false, true);
        }
        spotPanel.Object.Active = false;
        DrawWithoutRoom();
        SetupEmoticons();
        AfterStartScene();
    }

    public override bool TryBack()
    {
        OnClickBackButton();
        return true;
    }

    protected override IEnumerable<string> GetSoundNames() => ["se_matching_ok", "se_matching_cancel", "se_matching_cd"];

    protected override void Init()
    {
        ApplicationManager.Instance.isNeverSleep = true;
        base.Init();
    }

    protected override void Format()
    {
        base.Format();
        ApplicationManager.Instance.isNeverSleep = false;
        if (!_nextIsBattleScene) BeforeSceneChange();
    }

    protected override void OnUpdate()
    {
        PerFrameUpdatable.UpdatePerFrame((IPerFrameUpdatableComponent)emoticonMenu, Time.Delta);
        reminder.Step(
            _logicState is { roomJoined: true, myRoomUser.status: not (Room.RoomUserStatus.Ready or Room.RoomUserStatus.ReadyForMatching), roomUsers.Count: >= Const.RoomUserLimitInMatching }
                && _logicState.privacyType != Room.PrivacyType.RoomMemberOnly,
            readyButton.isInteractable);
        if ((_sinceClock += Time.Delta) < 0.5f || _currentPhaseData == null) return;
        _sinceClock = 0;
        var now = DateTimeUtil.Now;
        var end = _currentPhaseData.GetCurrentWarPeriodEndAt(now);
        remainTimeRoot.Active = end > now;
        _isBlinkedTime = !_isBlinkedTime;
        if (end is { } at && at > now) remainTime.Value = $"残り <color=#f5b100{(_isBlinkedTime ? "80" : "ff")}>{(at - now).ToValue()}</color> {(at - now).ToUnitString()}";
        else if (_currentViewStatus is ViewStatus.MemberWaiting or ViewStatus.Matching) Leave("エラー", "抗争時間が終了しました", FactionTopScene.DisplayView.Default);
    }

    void DrawWithoutRoom()
    {
        roomPanel.Draw(_param.privacyType, false, _param.password, null, isFull: false);
        foreach (var other in joinedUsers) other.Empty();
        self.SetupSelf();
        characterChangeButton.SetInteractable(false);
        readyButton.SetInteractable(false);
    }

    void DrawRoom(BattleMatchingState state)
    {
        roomPanel.Draw(state.privacyType, state.isRoomHost, state.password, state.memberWantedUntil, isFull: state.roomUsers.Count >= Const.RoomUserLimitInMatching);
        spotPanel.Draw(state, _currentPhaseData!.termNumber == Season.TermNumber.Recapture);
        self.Setup(state.myRoomUser);
        DrawOthers(state.joinedRoomUsers);
        var status = state.myRoomUser?.status ?? Room.RoomUserStatus.Prepare;
        characterChangeButton.SetInteractable(status == Room.RoomUserStatus.Prepare);
        sameClassAlert.Active = state.sameJobId != null;
        if (state.sameJobId is { } job) sameClassAlertText.Value = $"\"{JobData.GetName(job)}\"が重複しています";
        var isMine = state.sameJobId != null && state.myRoomUser?.selectedCharacter?.characterMaster?.jobId == state.sameJobId;
        readyButton.text = status == Room.RoomUserStatus.Prepare ? "準備OK" : "準備解除";
        readyButton.plate = status == Room.RoomUserStatus.Prepare ? "red_menu" : "paper_menu";
        readyButton.SetInteractable(status != Room.RoomUserStatus.ReadyForMatching && (!isMine || status == Room.RoomUserStatus.Ready));
    }

    /// <summary>Who leaves is missed for a moment: only then do the others move up.</summary>
    void DrawOthers(List<RoomUserData> others)
    {
        _coMoveUp?.Stop();
        _coMoveUp = null;
        var isOneGone = others.Count < joinedUsers.Count(static place => !place.IsEmpty()) && others.TrueForAll(other => joinedUsers.Any(place => place.userId == other.user.id));
        if (isOneGone)
        {
            foreach (var place in joinedUsers) place.Setup(others.Find(other => other.user.id == place.userId));
            _coMoveUp = StartRoutine(CoMoveUp(others));
        }
        else
            for (var i = 0; i < joinedUsers.Length; i++) joinedUsers[i].Setup(i < others.Count ? others[i] : null);
    }

    IEnumerator CoMoveUp(List<RoomUserData> others)
    {
        yield return new WaitSeconds(0.5f);
        for (var i = 0; i < joinedUsers.Length; i++) joinedUsers[i].Setup(i < others.Count ? others[i] : null);
    }

    public sealed record SceneParam(long? roomId, Room.PrivacyType privacyType = Room.PrivacyType.Private, long? password = null);
}
