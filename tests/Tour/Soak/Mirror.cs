/*
 * Compares a battle as the client holds it with the same battle on the server, and words what
 * differs as lines of text. WildFight asks on its way through a battle. First come the checks that
 * both sides stand at the same point, and only then are fighters and chain gauge gone through.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Server;

namespace Tour.Soak;

/// <summary>Whether the client's picture of a battle is that of the server.</summary>
static class Mirror
{
    /// <summary>
    /// Private fields of the client, looked up by name once; if one is renamed, Find throws instead
    /// of leaving a null for Compare to trip over.
    /// </summary>
    static readonly FieldInfo receiver = Find<BattleLogic>("_actionReceiver"), arrived = Find<BattleActionReceiver>("_arrivedActionNumbers");

    /// <summary>Empty when they agree. Null as long as something is on its way from one to the other.</summary>
    public static string? Compare(LocalServer server, BattleGameMaster master) => server.Developer.Run(() =>
    {
        var logic = master.logic;
        if (!master.IsAllActionCompleted(false) || !logic.HasAllActionFlushed()) return null;
        // Turn 3 here and turn 4 there is no difference yet, just null, and so is a battle that
        // the server has closed or no longer finds.
        if (server.World.Battles.Find(logic.battleId) is not { IsClosed: false } bout || (bout.Turn, bout.Order) != (logic.currentTurnNumber, logic.currentOrderSequence)) return null;
        // The server has closed the order, the player still watches it.
        if (bout.Online is { IsShowing: true }) return null;
        var known = (HashSet<long>)arrived.GetValue(receiver.GetValue(logic))!;
        // A battle that was entered again knows only the actions of the running order.
        if (bout.LastAction > bout.OrderStart && !known.Contains(bout.LastAction)) return null;
        // Differences is lazy, so the join walks it here, still inside Run.
        return string.Join("\n", Differences(logic, bout));
    });

    static FieldInfo Find<T>(string name) => typeof(T).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic) ?? throw new MissingFieldException(typeof(T).Name, name);

    static IEnumerable<string> Differences(BattleLogic logic, Bout bout)
    {
        foreach (var who in bout.Combatants)
        {
            if (logic.FindCharacter(who.Id) is not { } mirrored)
            {
                yield return $"{who.Id} is missing";
                continue;
            }
            if (mirrored.status != who.Status) yield return $"{who.Id} is {mirrored.status}, not {who.Status}";
            // Of a fighter inactive on the server only presence and status count.
            if (!who.IsActive) continue;
            if ((mirrored.hp, mirrored.ap, mirrored.barrier) != (who.Hp, who.Ap, who.Barrier))
                yield return $"{who.Id} has hp {mirrored.hp} ap {mirrored.ap} barrier {mirrored.barrier}, not {who.Hp} {who.Ap} {who.Barrier}";
            if ((mirrored.position.x, mirrored.position.y) != (who.X, who.Y)) yield return $"{who.Id} stands on {mirrored.position}, not {who.X},{who.Y}";
            // Names sorts, so order does not matter, but number does: one type twice against once
            // is told.
            var (here, there) = (Names(mirrored.skillEffects.Select(static effect => effect.type)), Names(who.Conditions.Select(static condition => condition.Type)));
            if (here != there) yield return $"{who.Id} is under [{here}], not [{there}]";
        }
        // Only the gauge of the player's own side is compared.
        var gauge = bout.Side(logic.GetMyOrderSequence()).Gauge;
        if (logic.friendTeam!.chainGauge != gauge) yield return $"the chain gauge is {logic.friendTeam.chainGauge}, not {gauge}";
    }

    static string Names(IEnumerable<BattleCharacter.SkillEffectType> types) => string.Join(' ', types.Order());
}
