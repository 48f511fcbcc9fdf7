using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Ends a battle between players: pays everybody once, moves the ranks and keeps the answers.</summary>
sealed class OnlineRewards(World world, Bout bout, DateTime now)
{
    readonly OnlineRun run = bout.Online!;

    public void Pay()
    {
        var lobby = world.Lobbies.OfBattle(bout.Id);
        var humans = bout.Combatants.Where(fighter => !fighter.IsBot).DistinctBy(fighter => fighter.UserId).ToList();
        foreach (var fighter in humans) Count(world.Player(fighter.UserId!.Value), Verdict.For(bout, fighter.Side));
        if (!run.IsArena && lobby != null) new WarScores(world, bout, now).Book();
        foreach (var fighter in humans)
        {
            var player = world.Player(fighter.UserId!.Value);
            var result = Verdict.For(bout, fighter.Side);
            if (run.IsArena) run.ArenaResults[player.Id] = new ArenaOutcome(world, bout, player, fighter.Side, lobby, now).Settle(result);
            else run.Results[player.Id] = new FactionOutcome(world, bout, player, fighter.Side, now).Settle(result);
            world.Stale.Add(player.Id);
        }
        if (lobby != null) LobbyHost.Of(world, lobby, now).OfferRematch();
    }

    void Count(Player player, Battle.ResultType result)
    {
        player.Ranks.Battles++;
        player.Record.Count(WorldCounter.BattlePlayed);
        foreach (var tally in bout.Combatants.Where(fighter => fighter.UserId == player.Id).Select(fighter => fighter.Tally))
        {
            player.Record.Count(WorldCounter.SkillUsed, tally.Skills);
            player.Record.Count(WorldCounter.DamageDealt, tally.Damage);
            player.Record.Count(WorldCounter.HpHealed, tally.Healed);
            player.Record.Count(WorldCounter.EnemyKnockedOut, tally.KnockOuts);
            player.Record.Count(WorldCounter.AdditionalAttack, tally.AdditionalAttacks);
        }
        if (result != Battle.ResultType.Win) return;
        player.Ranks.Wins++;
        player.Record.Count(WorldCounter.BattleWon);
        if (run.IsArena) player.Record.Count(WorldCounter.ArenaWon);
    }
}
