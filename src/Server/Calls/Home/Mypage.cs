using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The home screen. Its first look of a game day brings the login bonuses.</summary>
sealed class Mypage() : PostCall("mypage")
{
    const string Scene = "mypage_main_in_out_of_period";

    public override object Answer(Request request)
    {
        var (player, world, now) = (request.Player, request.World, request.Now);
        var missions = new Missions(world, player, now);
        var bonuses = new LoginBonuses(world, player, now).Take();
        return new MypageResponse
        {
            currentPhase = FactionCalendar.Phase(now),
            phases = FactionCalendar.Phases(now),
            phaseWars = new Wars(world, now).Of(player),
            npcWordsMasters = Words(request),
            nextSeason = FactionCalendar.NextSeason(now),
            unreadMailCount = News.Mails(request),
            havingGiftAmount = News.Gifts(request),
            hasFriendNewNotice = News.OfFriends(request),
            hasTeamNewNotice = News.OfTeam(request),
            hasTransferNewNotice = News.OfTransfer(request),
            latestUserMissionId = player.Missions.Select(state => state.Id).DefaultIfEmpty().Max(),
            completedMissionCount = missions.Completed().Count(),
            localPushSchedules = Reminders.Of(request),
            loginBonusList = bonuses,
            currentArenaSeason = ArenaCalendar.Season(now),
            canSendCollectionPart = News.CanSendPart(request),
            latestNewsDisplayedAt = NewsPages.Shown(request).FirstOrDefault()?.displayedAt,
            hasProgressedOrdealMission = new Ordeals(world, player, now).HasNews,
        };
    }

    /// <summary>Lines of the player's characters; the home fails without any.</summary>
    static List<NpcWordsMasterData> Words(Request request)
    {
        var lines = request.Master.Document.npcWordsMasters.FindAll(row => row.sceneName == Scene);
        var own = request.Player.Characters.Select(fighter => request.Master.Characters[fighter.MasterId].npcId).ToHashSet();
        var spoken = lines.FindAll(row => own.Contains(row.npcId));
        return spoken.Count > 0 ? spoken : lines;
    }
}
