using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class MyProfile() : GetCall("user/my_profile")
{
    public override object Answer(Request request)
    {
        var (player, ranks) = (request.Player, request.Player.Ranks);
        var rankings = new Rankings(request.World, request.Now);
        return new UserMyProfileResponse
        {
            myProfile = new UserMyProfileData
            {
                isFactionExecutive = true,
                hasTeamNewNotice = News.OfTeam(request),
                friendCount = player.Friends.Count,
                hasFriendNewNotice = News.OfFriends(request),
                seasonBattleWinCount = ranks.SeasonWins,
                rankOfWeeklyScoreRanking = rankings.WeekScores().Of(player.Id)?.Place,
                rankOfUserMeritPointRanking = rankings.MeritPoints().Of(player.Id)?.Place,
                frequentlyUsedCharacterIds = player.Characters.Take(3).Select(fighter => fighter.Id).ToList(),
                frequentlyUsedSkillIds = player.Cards.Where(card => card.CharacterId != 0).OrderByDescending(card => card.Level).Take(3).Select(card => card.SkillId).ToList(),
                battleRank = RankView.BattleClass(ranks.BattleClass),
                arenaRank = new People(request.World, request.Now).ArenaRank(player.Id),
                userSymbolCount = player.Symbols.Count,
            },
        };
    }
}
