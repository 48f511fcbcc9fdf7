using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>What players have saved with an older version stays theirs. The files of this test lie in the folder Kept; `scripts/keep` brings them up to date.</summary>
public class KeptGameTests
{
    static readonly string Names = Path.Combine(StoredNames.Path, "names.txt");
    static readonly bool IsKeeping = Environment.GetEnvironmentVariable("HALVO_KEEP") != null;

    public static TheoryData<string> Games => [.. Directory.GetFiles(StoredNames.Path, "*.db.gz").Select(path => Path.GetFileName(path)[..^".db.gz".Length]).Order()];

    /// <summary>Every game that was ever kept has everything in it that it had on its last evening, in tables like those of a new one.</summary>
    [Theory]
    [MemberData(nameof(Games))]
    public async Task An_older_game_opens_with_everything_in_it(string name)
    {
        var path = Path.Combine(StoredNames.Path, name);
        using var house = SavedEvening.Open(path);
        Assert.Null(house.Server.KeptGame);
        using var client = await SavedEvening.Return(house);
        Assert.Equal(File.ReadAllLines(path + ".txt"), await SavedEvening.Facts(house, client));
        using var other = new ServerHouse();
        Assert.Equal(other.Server.Developer.Run(() => StoredNames.Tables(other.Server.World.Database)), house.Server.Developer.Run(() => StoredNames.Tables(house.Server.World.Database)));
    }

    [Fact]
    public async Task Whatever_is_stored_keeps_its_name_or_has_a_step()
    {
        using var house = new ServerHouse();
        var (now, lines) = (house.Server.Developer.Run(() => StoredNames.All(house.Server.World.Database)), File.Exists(Names) ? File.ReadAllLines(Names) : []);
        var known = lines.Skip(1).Select(line => line.Split(": ", 2)).ToDictionary(parts => parts[0], parts => parts[1]);
        var schema = lines.Length == 0 ? 0 : int.Parse(lines[0].Split(' ')[1]);

        var changed = known.Where(one => !now.TryGetValue(one.Key, out var type) || (type != one.Value && !IsNewName(one.Key, one.Value))).Select(one => one.Key)
            // A table is made only with a new game: an older one has it by a step alone.
            .Concat(now.Keys.Where(name => IsTable(name) && !known.ContainsKey(name))).ToList();
        if (lines.Length > 0 && schema == SchemaSteps.Latest)
            Assert.True(changed.Count == 0, $"Saved games hold these, and would lose them: {string.Join(", ", changed)}. Write a step for them in src/Server/Storage/SchemaSteps.cs, then run scripts/keep.");

        var list = new List<string> { $"schema {SchemaSteps.Latest}" };
        list.AddRange(now.Select(one => $"{one.Key}: {one.Value}"));
        if (IsKeeping)
        {
            File.WriteAllLines(Names, list);
            var path = Path.Combine(StoredNames.Path, $"schema-{SchemaSteps.Latest}");
            if (!File.Exists(path + ".db.gz")) await SavedEvening.Keep(path);
        }
        Assert.True(list.SequenceEqual(File.ReadAllLines(Names)), $"New in saved games: {string.Join(", ", list.Except(File.ReadAllLines(Names)).Take(20))}. Run scripts/keep, which notes them.");

        static bool IsTable(string name) => name.StartsWith("table ") || name.StartsWith("index ");

        // Of enumerations only the number is stored: another word for it does no harm, unless the old one stands for another number now.
        bool IsNewName(string name, string word) => name.Contains(' ') && !IsTable(name)
            && !now.Any(other => other.Value == word && other.Key.StartsWith(name[..(name.IndexOf(' ') + 1)]));
    }
}
