using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Desktop;
using Halvo.Models.World;
using Halvo.Server;
using Server.Tests;

namespace Bench;

/// <summary>
/// What thinking is worth: each quest fought in five ways, by the accounts with which regular players first come there. Numbers
/// choose quests, --days=30 lets them get further, --strength=120 makes their opponents a fifth stronger. --again takes the accounts
/// of the last time: after a change of quests that saves the weeks until they come there; --fights=8 is a quick look. --ungrown sends those who have never opened the growth map.
/// </summary>
public sealed class ThinkingBench : IBench
{
    const int Lives = 4, Festival = 3, MostTurns = 15, Workers = 3, Outgrown = 3;

    static readonly string[] Ways = ["thinks", "strongest", "random", "nothing", "auto"];

    static readonly string Kept = Path.Combine(Folders.Content, "..", "met.json");

    /// <summary>Who came to a quest for the first time, and with whom.</summary>
    sealed record Meeting(int Quest, Player Player, List<long> Party)
    {
        public List<Fighter> Fighters => Party.ConvertAll(id => Owned.Fighter(Player, id));

        public double Level => Fighters.Average(static fighter => fighter.Level);
    }

    public string Name => "thinking";

    public void Run(Table table)
    {
        var arguments = Environment.GetCommandLineArgs();
        int Option(string name, int usual) => arguments.Where(argument => argument.StartsWith(name, StringComparison.Ordinal)).Select(argument => int.Parse(argument[name.Length..])).FirstOrDefault(usual);
        var asked = arguments.Select(argument => int.TryParse(argument, out var id) ? id : 0).Where(id => id > 0).ToHashSet();
        var (days, strength, fights) = (Option("--days=", 3), Option("--strength=", 100), Option("--fights=", 20));
        if (!arguments.Contains("--again") && !arguments.Contains("--ungrown"))
        {
            var lives = Enumerable.Range(1, Lives).Select(seed => Task.Run(() => Live(seed, days))).ToList();
            File.WriteAllText(Kept, Json.Write(lives.SelectMany(life => life.Result).ToList()));
        }
        var met = arguments.Contains("--ungrown") ? Ungrown() : Json.Read<List<Meeting>>(File.ReadAllText(Kept))!;
        var quests = met.Where(meeting => asked.Count == 0 || asked.Contains(meeting.Quest)).GroupBy(meeting => meeting.Quest).OrderBy(quest => quest.Key).Select(Young);
        foreach (var (quest, values) in quests.AsParallel().AsOrdered().WithDegreeOfParallelism(Workers).Select(quest => (quest, Measure(quest, strength, fights))))
            table.Row($"quest {quest[0].Quest}", [("level", quest.Average(static meeting => meeting.Level), ""), .. values]);
    }

    /// <summary>A festival is somebody's first and another one's fourth, who has outgrown its stories.</summary>
    static List<Meeting> Young(IEnumerable<Meeting> meetings)
    {
        var least = meetings.Min(static meeting => meeting.Level);
        return [.. meetings.Where(meeting => meeting.Level <= least + Outgrown)];
    }

    /// <summary>The story's first fights, for three heroes as they are on the first evening.</summary>
    static List<Meeting> Ungrown()
    {
        var master = Library.Read(Folders.Content, new DateTime(2024, 1, 1));
        var player = new Sparring(master, 1).Ungrown(11001, 23001, 32001);
        return [.. master.Quests.All.Where(static quest => quest.id < 300 && quest.party == null).Select(quest => new Meeting(quest.id, player, player.Characters.ConvertAll(static fighter => fighter.Id)))];
    }

    static List<Meeting> Live(int seed, int days)
    {
        var meetings = new List<Meeting>();
        using var life = new Life(Folders.Content, Habits.All[1], open: false, seed, seed * Festival)
        {
            // He goes on growing, so what he is now is written down.
            OnFirst = (_, player, party, id) => meetings.Add(new Meeting(id, Json.Read<Player>(Json.Write(player))!, party.ConvertAll(static fighter => fighter.Id))),
        };
        life.Run(days);
        return meetings;
    }

    static (string, double, string)[] Measure(List<Meeting> meetings, int strength, int fights)
    {
        // The rules keep what they have worked out; each worker has his own.
        var master = Library.Read(Folders.Content, new DateTime(2024, 1, 1));
        var quest = master.Quests[meetings[0].Quest];
        var values = new List<(string, double, string)> { ("near at once", new Outing(master, Start(master, quest, meetings[0], strength, 0), "", 0).Near(), "of 3") };
        foreach (var way in Ways)
        {
            var outings = (from meeting in meetings from seed in Enumerable.Range(0, fights) select new Outing(master, Start(master, quest, meeting, strength, seed), way, seed)).ToList();
            outings.ForEach(static outing => outing.Run(MostTurns));
            values.Add((way, outings.Count(static outing => outing.IsWon) * 100.0 / outings.Count, "%"));
            values.Add(("stars", outings.Average(outing => outing.Stars(quest.turnGoal)), ""));
            if (way != "nothing") values.Add(("turns", outings.Average(static outing => outing.Turns), ""));
        }
        return [.. values];
    }

    /// <returns>The battle before its first order.</returns>
    static Bout Start(Master master, QuestRules quest, Meeting meeting, int strength, int seed)
    {
        var bout = new QuestMaker(master, new Dice(seed)).Make(quest, meeting.Player, meeting.Fighters);
        foreach (var foe in bout.Combatants.Where(static who => who.Enemy != null))
            (foe.Hp, foe.MaxHp, foe.Power, foe.Technique) = (foe.Hp * strength / 100, foe.MaxHp * strength / 100, foe.Power * strength / 100, foe.Technique * strength / 100);
        return bout;
    }
}
