using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Players as others see them, human or not.</summary>
sealed class People(World world, DateTime now)
{
    const int MaxFriends = 50;

    public bool Exists(long id) => world.Master.Bots.Find((int)Math.Clamp(id, 0, int.MaxValue)) != null || world.FindPlayer(id) != null;

    public int FactionOf(long id) => Bot(id)?.factionId ?? world.Player(id).FactionId;

    public string NameOf(long id) => Bot(id)?.name ?? world.Player(id).Name;

    /// <summary>Whoever has the code; 7001 when nobody does.</summary>
    public long ByCode(string code) => FindByCode(code) ?? throw new Refusal(Error.NoSuchUser);

    public long? FindByCode(string code) => world.Master.Bots.All.FirstOrDefault(bot => CodeOf(bot) == code)?.id ?? world.Accounts.ByUserCode(code)?.Id;

    /// <summary>Amounts of currencies are nobody else's business and stay 0.</summary>
    public T Of<T>(long id) where T : UserMinimumData, new()
    {
        var view = new T { id = id };
        if (Bot(id) is { } bot) Fill(view, bot);
        else Fill(view, world.Player(id));
        var team = world.Society.TeamOf(id);
        view.teamId = team?.Id ?? 0;
        view.teamJoinedAt = team?.Members.Find(member => member.UserId == id)!.JoinedAt;
        return view;
    }

    public UserWithTeamData WithTeam(long id) => new() { user = Of<UserNormalData>(id), team = world.Society.TeamOf(id) is { } team ? TeamView.Short(team) : null };

    /// <summary>In the highest rank with the place among all, which stands there instead of stars.</summary>
    /// <param name="former">At the end of the last season, for those who took part.</param>
    public UserArenaRankData ArenaRank(long id, bool former = false)
    {
        var standing = Bot(id) is { } bot ? BotRanks.Arena(bot, ArenaCalendar.Id(now, former))
            : former && world.Player(id).Ranks.FormerArena is { } last ? last : world.Player(id).Ranks.Arena;
        return RankView.Arena(standing, standing.Code == User.ArenaRankCode.RankS ? new Rankings(world, now).Arena(former).Of(id)?.Place : null);
    }

    /// <summary>Those that the player fights with, as others see them.</summary>
    public List<CharacterAvatarData> Characters(long id)
    {
        var player = Bot(id) is { } bot ? BotPlayer.Of(world.Master, bot) : world.Player(id);
        return player.Characters.Take(3).Select(fighter => FighterView.Avatar(world.Master, player, fighter)).ToList();
    }

    Bot? Bot(long id) => id is > 0 and < Accounts.FirstId ? world.Master.Bots.Find((int)id) : null;

    void Fill(UserMinimumData view, Bot bot)
    {
        view.name = bot.name;
        view.userSymbolSettingData = bot.symbol;
        view.userCode = CodeOf(bot);
        view.factionId = bot.factionId;
        view.battleRank = RankView.BattleClass(BotRanks.BattleClass(bot));
        view.lastAccessedAt = Presence.Of(world, bot.id, now);
        if (view is UserNormalData normal) (normal.comment, normal.maxFriendCount) = (bot.comment, MaxFriends);
        if (view is UserLargeData large) (large.tutorialProgress, large.totalBattleCount) = (9000, bot.strength * 40 + bot.id % 40);
    }

    static void Fill(UserMinimumData view, Player player)
    {
        view.name = player.Name;
        view.userSymbolSettingData = player.Symbol;
        view.userCode = player.UserCode;
        view.factionId = player.FactionId;
        view.battleRank = RankView.BattleClass(player.Ranks.BattleClass);
        view.lastAccessedAt = player.LastAccessedAt;
        if (view is UserNormalData normal) (normal.comment, normal.maxFriendCount) = (player.Comment, MaxFriends);
        if (view is UserLargeData large) (large.tutorialProgress, large.totalBattleCount) = (player.TutorialProgress, player.Ranks.Battles);
    }

    // Below the codes of accounts, so that the two never meet.
    static string CodeOf(Bot bot) => $"{10_000_000 + bot.id * 7_919_317L % 90_000_000:D9}";
}
