using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Desktop;
using Halvo.Server;
using World = Halvo.Server.World;

namespace Bench;

/// <summary>
/// What thinking is worth: each quest fought in four ways, by the accounts with which regular players first come there. Numbers
/// choose quests, --days=30 lets them get further, --strength=120 makes their opponents a fifth stronger.
/// </summary>
public sealed class ThinkingBench : IBench
{
    const int Lives = 3, Fights = 20, MostTurns = 15, Workers = 3;

    static readonly string[] Ways = ["thinks", "strongest", "random", "nothing"];

    /// <param name="Start">The battle before its first order.</param>
    sealed record Meeting(int Quest, int Goal, double Level, string Start);

    public string Name => "thinking";

    public void Run(Table table)
    {
        var arguments = Environment.GetCommandLineArgs();
        int Option(string name, int usual) => arguments.Where(argument => argument.StartsWith(name, StringComparison.Ordinal)).Select(argument => int.Parse(argument[name.Length..])).FirstOrDefault(usual);
        var asked = arguments.Select(argument => int.TryParse(argument, out var id) ? id : 0).Where(id => id > 0).ToHashSet();
        var (days, strength) = (Option("--days=", 3), Option("--strength=", 100));
        var lives = Enumerable.Range(1, Lives).Select(seed => Task.Run(() => Live(seed, days, strength))).ToList();
        var quests = lives.SelectMany(life => life.Result).Where(meeting => asked.Count == 0 || asked.Contains(meeting.Quest)).GroupBy(meeting => meeting.Quest).OrderBy(quest => quest.Key).Select(quest => quest.ToList());
        foreach (var (quest, values) in quests.AsParallel().AsOrdered().WithDegreeOfParallelism(Workers).Select(quest => (quest, Measure(quest))))
            table.Row($"quest {quest[0].Quest}", [("level", quest.Average(meeting => meeting.Level), ""), .. values]);
    }

    static List<Meeting> Live(int seed, int days, int strength)
    {
        var meetings = new List<Meeting>();
        using var life = new Life(Folders.Content, Habits.All[1], open: false, seed) { OnFirst = Meet };
        life.Run(days);
        return meetings;

        void Meet(World world, Player player, List<Fighter> party, int id)
        {
            var quest = world.Master.Quests[id];
            var bout = new QuestMaker(world.Master, new Dice(id)).Make(quest, player, party);
            foreach (var foe in bout.Combatants.Where(who => who.Enemy != null))
                (foe.Hp, foe.MaxHp, foe.Power, foe.Technique) = (foe.Hp * strength / 100, foe.MaxHp * strength / 100, foe.Power * strength / 100, foe.Technique * strength / 100);
            meetings.Add(new Meeting(id, quest.turnGoal, party.Average(fighter => fighter.Level), Json.Write(bout)));
        }
    }

    static (string, double, string)[] Measure(List<Meeting> meetings)
    {
        // The rules keep what they have worked out; each worker has his own.
        var master = Library.Read(Folders.Content, new DateTime(2024, 1, 1));
        var values = new List<(string, double, string)> { ("near at once", new Outing(master, Json.Read<Bout>(meetings[0].Start)!, "", 0).Near(), "of 3") };
        foreach (var way in Ways)
        {
            var outings = (from meeting in meetings from seed in Enumerable.Range(0, Fights) select (Fight: new Outing(master, Json.Read<Bout>(meeting.Start)!, way, seed), meeting.Goal)).ToList();
            outings.ForEach(static outing => outing.Fight.Run(MostTurns));
            values.Add((way, outings.Count(static outing => outing.Fight.IsWon) * 100.0 / outings.Count, "%"));
            values.Add(("stars", outings.Average(static outing => outing.Fight.Stars(outing.Goal)), ""));
            if (way != "nothing") values.Add(("turns", outings.Average(static outing => outing.Fight.Turns), ""));
        }
        return [.. values];
    }
}
