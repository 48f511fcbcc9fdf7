using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using Halvo.Desktop;
using Halvo.Server;
using Server.Tests;

namespace Bench;

/// <summary>How fast computer players decide, and how quests go. With --show one of them is told in words.</summary>
public sealed class BattleBench : IBench
{
    const int Rounds = 10;

    public string Name => "battle";

    public void Run(Table table)
    {
        var master = Library.Read(Folders.Content, new DateTime(2024, 1, 1));
        var arguments = Environment.GetCommandLineArgs();
        if (arguments.Contains("--show"))
        {
            var number = arguments.Select(argument => int.TryParse(argument, out var id) ? id : 0).Max();
            new BattleTeller(master, Console.Out).Tell(master.Quests.Find(number) ?? master.Quests.All.First(quest => quest.party == null), seed: 1);
            return;
        }
        foreach (var (what, place) in new[] { ("well played", 1), ("by a newcomer", 3) })
            foreach (var quest in master.Quests.All.OrderBy(quest => quest.id))
            {
                var (won, turns, left, times, actions) = (0, 0, 0.0, new List<double>(), 0L);
                for (var seed = 0; seed < Rounds; seed++)
                {
                    var sparring = new Sparring(master, seed);
                    var player = sparring.Party(Math.Clamp(quest.id / 100 * 2 - 2, 1, 10), 11001, 23001, 32001);
                    var started = Stopwatch.GetTimestamp();
                    var bout = sparring.Fight(quest, player, place);
                    times.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
                    won += bout.Quest!.IsCleared == true ? 1 : 0;
                    turns += bout.Turn;
                    var party = bout.Combatants.FindAll(who => who.Enemy == null);
                    left += party.Sum(who => who.Hp) * 100.0 / party.Sum(who => who.MaxHp);
                    actions += bout.LastAction;
                }
                table.Row($"quest {quest.id} {what}", ("won", won * 100.0 / Rounds, "%"), ("turns", turns / (double)Rounds, ""), ("hp left", left / Rounds, "%"), ("actions", actions / (double)Rounds, ""),
                    ("median", times.Order().ElementAt(Rounds / 2), "ms"), ("a decision", times.Sum() / actions, "ms"));
            }
    }
}
