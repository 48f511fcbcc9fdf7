using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A player's quest battle: he has one at most.</summary>
sealed class Quests(World world, Player player, DateTime now)
{
    const int PartySize = 3, DeckSize = 8;

    readonly Master master = world.Master;

    /// <summary>Null when none is open.</summary>
    public Bout? Open => player.Quest != 0 && world.Battles.Find(player.Quest) is { IsClosed: false } bout ? bout : null;

    /// <summary>Also finds the last one after its end. Battles of others do not exist for him.</summary>
    public Bout Find(long id) => id == player.Quest && id != 0 && world.Battles.Find(id) is { } bout ? bout : throw Refusal.Malformed();

    public QuestCourse Course(Bout bout) => new(master, world.Dice, bout, now);

    public Bout Begin(Scenario scenario, List<long> characterIds)
    {
        var rules = master.Quests.Find(scenario.Row.questId ?? 0) ?? throw Refusal.Malformed();
        world.Loans.Remove(player.Id, out var loan);
        if (loan == null) new Stories(world, player, now).Require(scenario);
        if (player.Gear.Count >= master.Constant("max_user_battle_item_amount")) throw new Refusal(Error.GearBoxFull);
        var maker = new QuestMaker(master, world.Dice);
        var lender = loan is { IsEmpty: false } ? loan.Owner(master, player) : null;
        var bout = lender != null ? maker.Make(rules, lender, lender.Characters) : maker.Make(rules, player, rules.party == null ? Party(characterIds) : []);
        if (loan is { IsEndless: true }) bout.GoOnForEver();
        (bout.Id, bout.Quest!.Kind, bout.Quest.ScenarioId) = (world.Meta.NextId(), scenario.Kind, scenario.Id);
        if (player.Quest != 0) world.Battles.Remove(player.Quest);
        player.Quest = bout.Id;
        return world.Battles.Add(bout.Id, bout);
    }

    /// <summary>Whatever is still open is lost.</summary>
    public void Retire(Bout bout)
    {
        if (bout.IsClosed) return;
        (bout.Status, bout.Quest!.IsCleared) = (Battle.BattleStatus.Closed, false);
        Close(bout);
    }

    /// <summary>To be called after everything that may have decided the battle: it pays in the same transaction.</summary>
    public void Close(Bout bout)
    {
        if (bout.IsClosed && bout.Quest!.Result == null) bout.Quest.Result = new QuestRewards(world, player, bout, now).Pay();
    }

    List<Fighter> Party(List<long> ids)
    {
        var fighters = ids.ConvertAll(id => Owned.Fighter(player, id));
        Refusal.When(fighters.Count != PartySize || fighters.Select(fighter => master.Characters[fighter.MasterId].jobId).Distinct().Count() != PartySize,
            "役割のちがうキャラを3人選んでください。");
        Refusal.When(fighters.Exists(fighter => player.Cards.Count(card => card.CharacterId == fighter.Id) < DeckSize), "デッキに、スキルカードを8枚入れてください。");
        return fighters;
    }
}
