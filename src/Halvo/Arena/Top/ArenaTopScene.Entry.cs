using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The ways into an arena room. Home and chat use them, too.</summary>
public sealed partial class ArenaTopScene
{
    static readonly int[] tutorialParty = [11001, 23001, 32001];

    /// <param name="setCanvasEnable">Hides the opener while the party is changed.</param>
    /// <param name="arenaRoomId">A room that somebody has named.</param>
    public static void Entry(
        UserArenaRankData currentUserArenaRank, BattleMatchingMemberConfirmPopupScene.SetCanvasEnabled setCanvasEnable, long? arenaRoomId = null,
        int charaSelectBgSortOrder = BattleMatchingMemberConfirmPopupScene.BackdropOrder, int charaSelectListSortOrder = BattleMatchingMemberConfirmPopupScene.ListOrder)
    {
        if (TutorialUtil.GetIsCleared(TutorialUtil.ArenaStart) && !TutorialUtil.GetIsCleared(TutorialUtil.ArenaAfterStart))
        {
            Managers.Get<TutorialManager>().SpotlightHide();
            var party = MyUserData.Instance!.characters.Where(static character => tutorialParty.Contains(character.characterMasterId)).Select(static character => character.id).ToList();
            GoToMatching(new Wish(currentUserArenaRank, party));
            return;
        }
        BattleMatchingMemberConfirmPopupScene.Open(
            Managers.Get<SceneManager>(), setCanvasEnable, MyUserData.CharacterDeckHistoryKey.Arena,
            party =>
            {
                if (party != null && HasRoomForGear()) GoToMatching(new Wish(currentUserArenaRank, party) { arenaRoomId = arenaRoomId });
            },
            (rentalId, rented) =>
            {
                if (HasRoomForGear()) GoToMatching(new Wish(currentUserArenaRank, null) { arenaRoomId = arenaRoomId, rentalId = rentalId, rentalCharaIds = rented });
            },
            charaSelectBgSortOrder, charaSelectListSortOrder);
    }

    public static void GoToMatching(Wish wish) => RoomEntry.Ask(() => Queue(wish), queue =>
    {
        var passcode = queue is Operation<ArenaRoomCreateWithPasswordQueueResponse> made ? made.Result.password : wish.passcode;
        Managers.Get<SceneManager>().ChangeScene<ArenaMatchingScene>(
            new ArenaMatchingScene.SceneParam(wish.rank, null, wish.newRoom, passcode, false, wish.mode), isAddHistory: false);
    }, error => RoomEntry.Tell(error, wish.tryAgain));

    static Operation Queue(Wish wish)
    {
        var arena = Services.Get<ArenaService>();
        return wish.newRoom is { } privacy ? arena.CreateWithPasswordQueue(privacy, wish.party!)
            : wish.rentalId >= 1 ? arena.JoinQueueByRental(wish.rentalId, wish.rentalCharaIds!)
            : arena.JoinQueue(wish.passcode, wish.arenaRoomId, wish.party!);
    }

    static bool HasRoomForGear()
    {
        if (MyUserData.Instance!.userBattleItems.Count < MasterData.Constant.MAX_USER_BATTLE_ITEM_AMOUNT) return true;
        PopupUtil.ShowAlert("エラー", "ギア所持上限を超えているため\nアリーナ参戦できません [7017]\n装備アイテムを減らしてください");
        return false;
    }

    [Layout] void OnClickCreateRoomRandom() => CreateRoom(ArenaRoom.PrivacyType.PrivateRandom);

    [Layout] void OnClickCreateRoomFixed() => CreateRoom(ArenaRoom.PrivacyType.PrivateFixed);

    [Layout]
    void OnClickJoinRoomPasscode() => ArenaPasscodePopup.Open(passcode =>
        ChooseParty(party => GoToMatching(new Wish(_arenaTopInfo!.currentUserArenaRank, party) { passcode = passcode, mode = Mode.Exhibition, tryAgain = OnClickJoinRoomPasscode })));

    void CreateRoom(ArenaRoom.PrivacyType privacy) =>
        ChooseParty(party => GoToMatching(new Wish(_arenaTopInfo!.currentUserArenaRank, party) { newRoom = privacy, mode = Mode.Exhibition }));

    void ChooseParty(Action<List<long>> then) => BattleMatchingMemberConfirmPopupScene.Open(
        sceneManager, SetCanvasEnabled, MyUserData.CharacterDeckHistoryKey.ArenaExhibition,
        party =>
        {
            if (party != null) then(party);
        });

    /// <summary>What somebody asks the arena for.</summary>
    public sealed record Wish(UserArenaRankData rank, List<long>? party)
    {
        /// <summary>Opens a room of this kind.</summary>
        public ArenaRoom.PrivacyType? newRoom { get; init; }
        public long? passcode { get; init; }
        public long? arenaRoomId { get; init; }
        public int rentalId { get; init; }
        public List<int>? rentalCharaIds { get; init; }
        public Mode mode { get; init; }

        /// <summary>After a refusal has been read.</summary>
        public Action? tryAgain { get; init; }
    }
}
