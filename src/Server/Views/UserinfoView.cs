using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The whole state of a player, as the client mirrors it.</summary>
static class UserinfoView
{
    const int RookieBattles = 10;

    public static UserinfoResponse Of(World world, Player player, DateTime now)
    {
        var (master, ranks) = (world.Master, player.Ranks);
        var user = new People(world, now).Of<UserLargeData>(player.Id);
        (user.coin, user.ruby) = (player.Purse.Coins, player.Purse.Rubies);
        return new UserinfoResponse
        {
            user = user,
            stoneHavingAmount = player.Purse.Stones,
            characters = player.Characters.ConvertAll(fighter => FighterView.Of(master, player, fighter)),
            team = world.Society.TeamOf(player.Id) is { } team ? TeamView.Of(team) : null,
            userBattleItems = player.Gear.ConvertAll(gear => GearView.Of(master, player, gear)),
            userItems = player.Items.Select(item => new UserItemData { id = item.Key, userId = player.Id, itemId = item.Key, havingAmount = item.Value }).ToList(),
            userSouls = player.Souls.Select(soul => new UserSoulData { id = soul.Key, userId = player.Id, soulId = soul.Key, havingAmount = soul.Value }).ToList(),
            assembledItemIds = [],
            skillCards = player.Cards.ConvertAll(card => CardView.Of(master, player, card)),
            ageAuthExpiresAt = player.Settings.AgeAuthExpiresAt,
            battleWinCount = ranks.Wins,
            highestArenaRankCode = ranks.HighestCode,
            highestArenaRankNo = ranks.HighestNo,
            isBattleRookie = ranks.Battles < RookieBattles,
            dailyBattleReward = Prizes.OfTheDay,
            dailyArenaReward = Prizes.OfTheDay,
            isReceivedDailyBattleReward = Prizes.HasOfTheDay(player, Limits.FactionBattle, now),
            isReceivedDailyArenaReward = Prizes.HasOfTheDay(player, Limits.ArenaBattle, now),
        };
    }
}
