using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The bill of a fight: six places, and as soon as all are taken the fight begins. It only draws what the room's logic knows.</summary>
public sealed partial class ArenaMatchingScene : SceneRoot
{
    const float BlinkSeconds = 0.1f;

    readonly ArenaMatchingState _logicState = new();

    [Layout] Image background = null!;
    [Layout] CharacterImage character = null!;
    [Layout] Text remainTime = null!;
    [Layout] SceneObject remainTimeRoot = null!;
    [Layout] ArenaEntryAnimation entryAnimation = null!;
    [Layout] ArenaMatchingUser[] users = [];
    [Layout] ArenaMatchingConnectingManager connectingManager = null!;
    [Layout] LampRow[] lamps = [];
    [Layout] SceneObject backButton = null!;
    [Layout] UiRect snsButton = null!;
    [Layout] ArenaRoomExhibitionStatus exhibition = null!;
    [Layout] UiRect noticeButton = null!;

    ArenaMatchingLogic? _logic;
    SceneParam _param = null!;
    DateTime? _matchingCancelAt;
    int? _shownSeconds;
    bool _isMatchingCanceled, _isSuccessMatching;
    float _cancelAtTimer = BlinkSeconds, _lampTime;
    int _hostId;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (SceneParam)sceneParam;
        _logicState.roomId = _param.arenaRoomId;
    }

    public override void InitAsync(Action onComplete)
    {
        background.ShowPlace(ArenaTopScene.Background);
        _logic = new ArenaMatchingLogic(_logicState);
        Connect(() => base.InitAsync(onComplete));
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        _currentViewStatus = ViewStatus.Default;
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        backButton.Active = snsButton.Object.Active = TutorialUtil.GetIsCleared(TutorialUtil.MyPageArenaAfter);
        DrawRoom(_logicState);
        AfterStartScene();
    }

    public override bool TryClose()
    {
        if (backButton.Active) OnClickBackButton();
        return true;
    }

    protected override IEnumerable<string> GetSoundNames() => ["se_battle_emote_yoroshiku", "se_matching_ok"];

    protected override void Init()
    {
        ApplicationManager.Instance.isNeverSleep = true;
        base.Init();
    }

    protected override void Format()
    {
        base.Format();
        ApplicationManager.Instance.isNeverSleep = false;
        if (!_isSuccessMatching) BeforeSceneChange();
    }

    protected override void OnUpdate()
    {
        UpdateCancelAt();
        _lampTime += Time.Delta;
        foreach (var row in lamps) row.LightThirds((int)(_lampTime / 0.3f), 0);
    }

    /// <returns>The places that somebody else has taken.</returns>
    List<ArenaMatchingUser> DrawRoom(ArenaMatchingState state)
    {
        _matchingCancelAt = state.room?.matchingCancelAt;
        UpdateCancelAt();
        var privacy = state.room?.privacyType ?? _param.privacyType;
        if (state.room is { } room) DisplayPrivacyType(privacy, room.password, room.isRematchRoom);
        else DisplayPrivacyType(privacy, _param.passcode, _param.isRematch);
        foreach (var user in users) user.isConnected = state.room != null;
        return UpdateUserList(state.room == null ? null : state.roomUsers, privacy);
    }

    List<ArenaMatchingUser> UpdateUserList(List<ArenaRoomUserData>? members, ArenaRoom.PrivacyType? privacy)
    {
        var fresh = new List<ArenaMatchingUser>();
        if (members == null)
        {
            if (users[0].isSetuped) return fresh;
            var me = new ArenaRoomUserData();
            me.SetupSelf(_param.arenaRank!);
            users[0].Setup(me, privacy ?? ArenaRoom.PrivacyType.Public);
            fresh.Add(users[0]);
            return fresh;
        }
        connectingManager.showIndex = members.Count - 1;
        for (var i = 0; i < users.Length; i++)
        {
            var isOther = users[i].Setup(i < members.Count ? members[i] : null, privacy);
            if (isOther) fresh.Add(users[i]);
            if (isOther || i >= members.Count) users[i].HideImmediately();
        }
        return fresh;
    }

    void UpdateCancelAt()
    {
        var isKnown = _isMatchingCanceled || _matchingCancelAt != null;
        remainTimeRoot.Active = isKnown;
        if (isKnown) entryAnimation.Hide();
        else entryAnimation.Show();
        if (_isMatchingCanceled) (remainTime.Value, _shownSeconds) = ("-", null);
        if (_isMatchingCanceled || _matchingCancelAt is not { } end) return;
        var left = Math.Max(0, (int)(end - DateTimeUtil.Now).TotalSeconds);
        if (left != _shownSeconds)
        {
            _shownSeconds = left;
            remainTime.Value = left.ToString("000", CultureInfo.InvariantCulture);
            remainTime.Enabled = false;
            _cancelAtTimer = BlinkSeconds;
        }
        _cancelAtTimer -= Time.Delta;
        if (_cancelAtTimer < 0) remainTime.Enabled = true;
    }

    void DisplayPrivacyType(ArenaRoom.PrivacyType? privacy, long? passcode, bool isRematch)
    {
        var isPractice = privacy is ArenaRoom.PrivacyType.PrivateRandom or ArenaRoom.PrivacyType.PrivateFixed;
        character.Object.Active = !isPractice;
        exhibition.Object.Active = isPractice;
        if (isPractice)
        {
            exhibition.Setup(privacy, passcode, isRematch);
            noticeButton.Object.Active = false;
            snsButton.AnchoredPosition = noticeButton.AnchoredPosition with { X = noticeButton.X - (noticeButton.Width - snsButton.Width) / 2 };
        }
        else if (_hostId == 0)
        {
            _hostId = NpcWordsMasterData.GetData("arena_top").npcId;
            character.SetupByNpcId(_hostId);
        }
    }
}
