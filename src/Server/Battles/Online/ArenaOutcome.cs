using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What an arena battle means for one player: stars, tiredness, rewards.</summary>
sealed class ArenaOutcome(World world, Bout bout, Player player, Battle.OrderSequence side, Lobby? lobby, DateTime now)
{
    public ArenaBattlePostInfoResponse Settle(Battle.ResultType result)
    {
        var (master, ranks, run) = (world.Master, player.Ranks, bout.Online!);
        var people = new People(world, now);
        var (hasWon, deserted) = (result == Battle.ResultType.Win, run.Deserters.Contains(player.Id));
        var isRanked = lobby == null || lobby.Privacy == (int)ArenaRoom.PrivacyType.Public;
        var before = people.ArenaRank(player.Id);
        var challenge = hasWon && run.IsChallenge ? 1 : 0;
        if (isRanked && hasWon) new ArenaLadder(world, player, now).Win(challenge);
        else if (isRanked && result == Battle.ResultType.Lose) new ArenaLadder(world, player, now).Lose();
        foreach (var id in bout.Combatants.Where(fighter => fighter.UserId == player.Id && !run.IsVoid).Select(fighter => fighter.Player!.CharacterId))
            if (player.Characters.Find(fighter => fighter.Id == id) is { } tired) Weariness.Tire(master, tired, now);
        return new ArenaBattlePostInfoResponse
        {
            resultType = result,
            privacyType = lobby == null ? ArenaRoom.PrivacyType.Public : (ArenaRoom.PrivacyType)lobby.Privacy,
            seasonBattleWinCount = ranks.Arena.Wins,
            winningStreakBonus = isRanked && hasWon ? ArenaLadder.StreakBonus(before.rankCode, ranks.ArenaStreak) : 0,
            challengeBonus = challenge,
            beforeUserArenaRank = before,
            afterUserArenaRank = people.ArenaRank(player.Id),
            // Practice shows no rewards, so it must not use up that of the day.
            battleRewards = deserted || !isRanked ? [] : new Prizes(world, player, now).Give(hasWon, Limits.ArenaBattle),
            arenaRoomUsers = bout.Combatants.Where(fighter => fighter.Side == side && fighter.UserId != null).DistinctBy(fighter => fighter.UserId).Select(ally =>
            {
                var user = new Companion(world, player, ally, now);
                return new ArenaRoomUserInfoForPostBattleData
                {
                    user = user.User, mainCharacter = user.Character, isTeammate = user.IsTeammate, isFriend = user.IsFriend,
                    arenaRank = people.ArenaRank(ally.UserId!.Value), roomUserStatus = Room.RoomUserStatus.RematchSelect,
                };
            }).ToList(),
            phaseData = FactionCalendar.Phase(now),
            ordealMissionInfo = new OrdealMissionInfoData { missions = new Ordeals(world, player, now).List(seen: true) },
        };
    }
}
