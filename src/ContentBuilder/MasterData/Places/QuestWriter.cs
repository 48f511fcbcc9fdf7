using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "quest 11 floor=1 turns=4 : 名前" with its waves drawn below "wave street": "1" to "3" are the party, letters the
/// enemies, which are told below: "a thug 100 leader". "against 2 kai : name" says who leads them.
/// </summary>
public static class QuestWriter
{
    public static void Write(Draft draft, SourceLine source)
    {
        var quest = new QuestRules
        {
            id = source.Int(1, "the number"),
            name = source.NeededText,
            stageBackgroundId = source.IntOption("floor") ?? 1,
            turnGoal = source.IntOption("turns") ?? 5,
            startChainGauge = source.IntOption("gauge") ?? 0,
            chainGaugeHeldUntilWave = source.IntOption("heldUntilWave"),
            isEasy = source.Option("easy") == "yes",
            winningRequirementType = source.Option("win") == "leader" ? Battle.WinningRequirementType.KnockOutLeader : Battle.WinningRequirementType.KnockOutAll,
            startCells = [],
            waves = [],
        };
        draft.Add(draft.World.quests, quest, source);
        var enemies = new Dictionary<char, QuestEnemy>();
        var music = new List<Dictionary<string, object?>>();
        var waves = new List<SourceLine>();
        foreach (var line in source.Below.Select(line => line.Read()))
            switch (line.Kind)
            {
                case "wave":
                    waves.Add(line);
                    music.Add(new() { ["wave"] = (long)waves.Count, ["bgm"] = line.Option("music") ?? "bgm_battle_pve" });
                    break;
                case "against":
                    quest.startDisplayData = new QuestBattleStartDisplayData
                    {
                        factionId = line.Int(1, "the faction"),
                        npcId = draft.Id(line.Word(2, "the person"), line),
                        enemyDescription = line.NeededText,
                    };
                    break;
                case "fighter":
                    (quest.party ??= []).Add(new QuestFighter
                    {
                        characterMasterId = draft.Id(line.Word(1, "the character"), line),
                        level = line.IntOption("level") ?? 1,
                        skillIds = line.Words.Skip(2).Select(word => draft.Id(word, line)).ToList(),
                    });
                    break;
                case [var letter and >= 'a' and <= 'z']: enemies[letter] = Enemy(draft, quest, line); break;
                default: throw line.Fault($"a quest has no \"{line.Kind}\"");
            }
        quest.bgmList = Json.Write(music);
        if (!draft.Document.questDropItemMasters.Exists(row => row.questId == quest.id))
            Drops(draft, new QuestDropItemMasterData { questId = quest.id }, draft.Document.questDropItemMasters, source);
        source.CheckOptions();
        if (quest.startDisplayData is null || waves.Count == 0)
            throw source.Fault("a quest needs \"against\" and a \"wave\"");
        foreach (var wave in waves)
            quest.waves.Add(Wave(draft, quest, wave, enemies));
    }

    /// <summary>"a thug 100 leader rare coin=20-40 soul=1-3": kind, strength in percent, box and drops.</summary>
    static QuestEnemy Enemy(Draft draft, QuestRules quest, SourceLine line)
    {
        var questId = quest.id;
        var enemy = new QuestEnemy
        {
            enemyMasterId = draft.Id(line.Word(1, "the enemy"), line),
            strength = line.Words.Count > 2 ? line.Int(2, "the strength") : 100,
            isLeader = line.Words.Contains("leader"),
            isReinforcement = line.Words.Contains("called"),
            dropItemType = line.Words.Contains("rare") ? Battle.DropItemType.Rare
                : line.Words.Contains("box") ? Battle.DropItemType.Normal : Battle.DropItemType.None,
        };
        if (enemy.isLeader)
            enemy.enemyMasterId = EnemyWriter.Leading(draft, quest, enemy.enemyMasterId, line);
        if (!draft.Document.questEnemyDropItemMasters.Exists(row => row.questId == questId && row.enemyMasterId == enemy.enemyMasterId))
            Drops(draft, new QuestEnemyDropItemMasterData { questId = questId, enemyMasterId = enemy.enemyMasterId },
                draft.Document.questEnemyDropItemMasters, line);
        // Only the first of a kind says what the kind drops.
        line.CheckOptions();
        return enemy;
    }

    static void Drops<T>(Draft draft, T row, List<T> table, SourceLine line) where T : DropItemMaster
    {
        Put("dropCoin", line.Option("coin") ?? "280-360");
        Put("dropCommonSoul", line.Option("soul") ?? "2-4");
        if (line.Option("normal") is { } normal)
            typeof(T).GetProperty("dropItemNormalProductSeriesId")!.SetValue(row, draft.Id(normal, line));
        if (line.Option("rares") is { } rare)
            typeof(T).GetProperty("dropItemRareProductSeriesId")!.SetValue(row, draft.Id(rare, line));
        draft.Add(table, row, line);

        void Put(string name, string range)
        {
            var ends = range.Split('-');
            typeof(T).GetProperty(name + "Min")!.SetValue(row, line.ToInt(ends[0]));
            typeof(T).GetProperty(name + "Max")!.SetValue(row, line.ToInt(ends[^1]));
        }
    }

    static QuestWave Wave(Draft draft, QuestRules quest, SourceLine source, Dictionary<char, QuestEnemy> enemies)
    {
        var stageId = draft.Id(source.Word(1, "the stage"), source);
        source.CheckOptions();
        var stage = draft.Document.stages.Find(row => row.id == stageId) ?? throw source.Fault("there is no such stage");
        var wave = new QuestWave { stageId = stageId, enemies = [] };
        var party = new SortedDictionary<char, PointData>();
        if (source.Below.Count != StageWriter.Height)
            throw source.Fault($"a wave is drawn in {StageWriter.Height} rows");
        for (var y = 0; y < StageWriter.Height; y++)
        {
            var line = source.Below[y];
            var row = line.Content.Replace(" ", "");
            if (row.Length != StageWriter.Width)
                throw line.Fault($"a row has {StageWriter.Width} cells");
            for (var x = 0; x < row.Length; x++)
            {
                if (row[x] is '.' or '#')
                    continue;
                if (stage.squares[y][x].squareType != Stage.SquareType.Normal)
                    throw line.Fault($"nobody can stand on cell {x + 1}");
                if (char.IsAsciiDigit(row[x]))
                    party[row[x]] = new PointData(x, y);
                else
                    wave.enemies.Add(Placed(enemies.GetValueOrDefault(row[x]) ?? throw line.Fault($"nobody told who \"{row[x]}\" is"), x, y));
            }
        }
        if (quest.waves.Count == 0)
            quest.startCells = [.. party.Values];
        if (quest.waves.Count == 0 && party.Count != (quest.party?.Count ?? 3))
            throw source.Fault("the party's cells are missing in the first wave");
        return wave;
    }

    static QuestEnemy Placed(QuestEnemy enemy, int x, int y) => new()
    {
        enemyMasterId = enemy.enemyMasterId,
        strength = enemy.strength,
        isLeader = enemy.isLeader,
        isReinforcement = enemy.isReinforcement,
        dropItemType = enemy.dropItemType,
        x = x,
        y = y,
    };
}
