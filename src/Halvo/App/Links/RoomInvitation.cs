using System.Collections.Generic;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Somebody calls into his room: the player chooses who comes along, and goes there.</summary>
public static class RoomInvitation
{
    public static void Accept(SceneManager scenes, ChatReferenceData room)
    {
        if (room.referenceType == Chat.ReferenceType.ArenaRoom) EnterArena(room.targetId);
        else if (!FactionTopScene.IsCharaLevelAchieved) PopupUtil.ShowAlert("抗争", $"いずれかのキャラクターをレベル{MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL}まで上げてください");
        else
            BattleMatchingMemberConfirmPopupScene.Open(scenes, null, MyUserData.CharacterDeckHistoryKey.Gvg, party =>
            {
                if (party != null) EnterWar(scenes, room, party);
            }, 198, 199);
    }

    static void EnterArena(long roomId)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var info = ArenaTopScene.GetArenaTopInfo();
        info.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!info.Success) return;
            if (info.Result.currentArenaSeason?.IsOpen(DateTimeUtil.Now) == true) ArenaTopScene.Entry(info.Result.currentUserArenaRank, static _ => { }, roomId, 197, 198);
            else PopupUtil.ShowAlert("アリーナ", "現在のシーズンは終了しました");
        });
    }

    static void EnterWar(SceneManager scenes, ChatReferenceData room, List<long> party) => RoomEntry.Ask(
        () => Services.Get<RoomService>().JoinQueue(Room.PrivacyType.Public, room.phaseWarId, room.targetId, null, party),
        _ => scenes.ChangeScene<BattleMatchingScene>(new BattleMatchingScene.SceneParam(null, Room.PrivacyType.Public)),
        static error => RoomEntry.Tell(error));
}
