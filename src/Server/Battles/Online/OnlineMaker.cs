using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Sets up a battle between two rooms. Each player sends one fighter and has two waiting.</summary>
sealed class OnlineMaker(World world, DateTime now)
{
    const int FirstOnRight = 11, RookieBattles = 10, RookieHelp = 30, ChallengeEvery = 5;

    /// <summary>Percent that the computer's people at a rookie's side get: with him they win three of four battles.</summary>
    const int FriendHelp = 20;

    readonly Master master = world.Master;
    readonly Muster muster = new(world.Master);

    public Bout Make(Match match)
    {
        var (lobby, human) = (match.Lobby, match.Left.Concat(match.Right).Select(member => world.FindPlayer(member.UserId)).FirstOrDefault(player => player != null));
        var hasRookie = human is { Ranks.Battles: < RookieBattles };
        var isLeftFirst = match.IsLeftFirst ?? (hasRookie ? !lobby.IsArena || match.Left.Any(member => member.IsHuman) : world.Dice.Chance(50));
        var leftOrder = isLeftFirst ? Battle.OrderSequence.First : Battle.OrderSequence.Second;
        // In the arena everybody has his place from the room; elsewhere it is decided here.
        var (left, right) = lobby.IsArena || hasRookie || match.IsLeftFirst != null || world.Dice.Chance(50) ? (match.Left, match.Right) : (match.Right, match.Left);
        var stage = Stage(lobby);
        var bout = new Bout
        {
            Id = world.Meta.NextId(),
            Status = Battle.BattleStatus.PrepareBeforeLoadingCompleted,
            StageId = stage,
            Online = new OnlineRun
            {
                IsArena = lobby.IsArena,
                IsChallenge = lobby.IsArena && human != null && IsChallenge(human),
                StageBackgroundId = lobby.IsArena ? master.Document.stageBackgrounds.Max(row => row.id) : stage,
                WarId = lobby.PhaseWarId,
                LeftOrder = leftOrder,
                LeftFactionId = new People(world, now).FactionOf(left[0].UserId),
                RightFactionId = new People(world, now).FactionOf(right[0].UserId),
                LastSeen = now,
                BeganAt = now,
            },
        };
        Add(bout, left, BattleRoom.StageSide.Left, 1);
        Add(bout, right, BattleRoom.StageSide.Right, FirstOnRight);
        if (match.IsEndless) bout.GoOnForEver();
        return bout;
    }

    /// <summary>Every fifth battle is against stronger opponents.</summary>
    public static bool IsChallenge(Player player) => player.Ranks.Battles > 0 && player.Ranks.Battles % ChallengeEvery == 0;

    /// <summary>That of the spot that is fought for; the arena has one for every hour.</summary>
    int Stage(Lobby lobby)
    {
        var spot = lobby.IsArena ? null : new Wars(world, now).Today.Find(war => war.id == lobby.PhaseWarId)?.spot.spotId;
        var stages = master.Stages.All.Select(row => row.id).Order().ToList();
        return spot is { } id ? master.Spots[id].stageId : stages[now.Hour % stages.Count];
    }

    void Add(Bout bout, IReadOnlyList<LobbyMember> members, BattleRoom.StageSide side, long firstId)
    {
        var order = side == BattleRoom.StageSide.Left == (bout.Online!.LeftOrder == Battle.OrderSequence.First) ? Battle.OrderSequence.First : Battle.OrderSequence.Second;
        var cells = master.Document.stageInitialPositions.Where(cell => cell.stageId == bout.StageId && cell.stageSide == side).ToList();
        foreach (var (i, member) in members.Index())
        {
            var owner = Party.Owner(world, member, now);
            // The middle rows first.
            var cell = cells[(cells.Count - members.Count) / 2 + i];
            foreach (var fighter in Party.Fighters(member, owner).OrderByDescending(fighter => fighter.Id == member.CharacterId))
            {
                var combatant = muster.Fighter(firstId + bout.Combatants.Count(who => who.Side == order), owner, fighter, order, new IntVector2(cell.x, cell.y));
                (combatant.UserId, combatant.Name, combatant.IsBot) = (member.UserId, new People(world, now).NameOf(member.UserId), !member.IsHuman);
                combatant.Strength = member.IsHuman ? 0 : master.Bots[(int)member.UserId].strength;
                Hand.Shuffle(combatant, world.Dice);
                if (fighter.Id != member.CharacterId) combatant.Status = BattleCharacter.Status.Waiting;
                if (bout.Online.IsArena && member is { IsHuman: true, HasRented: false }) Tire(combatant, fighter);
                if (IsRookie(member)) Help(combatant);
                else if (!member.IsHuman && members.Any(IsRookie)) Strengthen(combatant, FriendHelp);
                bout.Combatants.Add(combatant);
            }
        }
    }

    void Tire(Combatant combatant, Fighter fighter) => combatant.Hp = combatant.MaxHp = Weariness.Hp(master, combatant.MaxHp, Weariness.Points(master, fighter, now));

    bool IsRookie(LobbyMember member) => member is { IsHuman: true, HasRented: false } && Party.Owner(world, member, now).Ranks.Battles < RookieBattles;

    static void Help(Combatant rookie)
    {
        rookie.Player!.Base = new PlayerPart.BaseValues(rookie.MaxHp, rookie.Power, rookie.Technique, rookie.Defense);
        Strengthen(rookie, RookieHelp);
    }

    static void Strengthen(Combatant who, int percent)
    {
        int More(int value) => value * (100 + percent) / 100;
        (who.MaxHp, who.Hp, who.Power, who.Technique, who.Defense) = (More(who.MaxHp), More(who.Hp), More(who.Power), More(who.Technique), More(who.Defense));
    }
}
