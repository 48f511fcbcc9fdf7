using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>Writes both documents from the sources in content/masterdata.</summary>
public static class MasterDataWriter
{
    const string Scripts = "scripts/";

    /// <param name="files">All text files of the folder, with their paths below it.</param>
    public static Draft Write(IEnumerable<(string File, string Name)> files)
    {
        var kinds = files.ToLookup(file => file.Name.StartsWith(Scripts));
        var draft = WriteRows(kinds[false]);
        new ScriptReader(draft).Read(kinds[true].Select(file => (file.File, file.Name[Scripts.Length..])));
        new ReferenceCheck(draft).Run();
        return draft;
    }

    static Draft WriteRows(IEnumerable<(string File, string Name)> files)
    {
        var draft = new Draft();
        var words = new EffectWords();
        var skills = new SkillWriter(draft, words);
        var stories = new StoryWriter(draft);
        var bots = new BotWriter(draft);
        var writers = new Dictionary<string, Action<SourceLine>>
        {
            ["npc"] = line => NpcWriter.Write(draft, line),
            ["range"] = line => RangeWriter.Range(draft, line),
            ["moving"] = line => RangeWriter.Moving(draft, line),
            ["value"] = line => SourceValue.Set(draft, line),
            ["stage"] = line => StageWriter.Write(draft, line),
            ["table"] = line => new SourceTable(draft, line).Read(draft.Document),
            ["series"] = line => MotionWriter.Series(draft, line),
            ["set"] = line => MotionWriter.Set(draft, line),
            ["common"] = line => MotionWriter.Common(draft, line),
            ["pattern"] = line => MotionWriter.Pattern(draft, line),
            ["effects"] = line => words.Read(draft, line),
            ["experience"] = line => CurveWriter.Experience(draft, line),
            ["added"] = line => CurveWriter.Added(draft, line),
            ["cards"] = line => CurveWriter.Cards(draft, line),
            ["passive"] = line => PassiveWriter.Write(draft, line),
            ["gear"] = line => GearWriter.Write(draft, line),
            ["character"] = line => CharacterWriter.Write(draft, line),
            ["skill"] = skills.Write,
            ["enemy"] = line => EnemyWriter.Write(draft, line),
            ["leader"] = line => EnemyWriter.Leader(draft, line),
            ["spot"] = line => SpotWriter.Write(draft, line),
            ["quest"] = line => QuestWriter.Write(draft, line),
            ["episode"] = stories.Write,
            ["mission"] = line => MissionWriter.Mission(draft, line),
            ["ordeal"] = line => MissionWriter.Ordeal(draft, line),
            ["favours"] = line => draft.World.favours.Add(new() { gachaId = line.Int(1, "the gacha"), skillIds = [.. line.Words.Skip(2).Select(line.ToInt)] }),
            ["loginbonus"] = line => LoginBonusWriter.Write(draft, line),
            ["team"] = bots.Team,
            ["deck"] = bots.Deck,
            ["bots"] = bots.Bots,
            ["errors"] = line => ErrorWriter.Write(draft, line),
            ["help"] = line => PageWriter.Help(draft, line),
            ["agreement"] = line => PageWriter.Agreement(draft, line),
            ["news"] = line => PageWriter.News(draft, line),
            ["eventpage"] = line => PageWriter.EventPage(draft, line),
            ["lines"] = line => AddLines(draft, line),
            ["starter"] = line => draft.World.starter = StarterWriter.Read(draft, line),
            ["open"] = line => draft.World.openStart = StarterWriter.Read(draft, line),
        };
        var sources = SourceOrder.Read(files, [.. writers.Keys], draft.Faults);
        foreach (var line in sources.Where(line => line.Kind == "table"))
            Try(draft, () => new SourceTable(draft, line).Declare());
        foreach (var line in sources)
            Try(draft, () => writers[line.Kind](line));
        SpotWriter.Join(draft);
        EnemyWriter.DropModels(draft);
        return draft;
    }

    /// <summary>"lines FactionChat 2" with a line of chat in each row; without a number for every faction. "when=" tells when they fit.</summary>
    static void AddLines(Draft draft, SourceLine source)
    {
        if (!Enum.TryParse(source.Word(1, "the kind"), out WorldLineKind kind))
            throw source.Fault($"there is no kind \"{source.Words[1]}\"");
        var occasion = NpcWriter.ReadOccasion(source);
        source.CheckOptions();
        foreach (var line in source.Below)
            draft.Add(draft.World.lines, new WorldLine
            {
                kind = kind,
                factionId = source.Words.Count > 2 ? source.Int(2, "the faction") : null,
                occasion = occasion,
                text = SourceLine.Unescape(line.Content),
            }, line);
    }

    static void Try(Draft draft, Action write)
    {
        try
        {
            write();
        }
        catch (SourceFault fault)
        {
            draft.Faults.Add(fault.Message);
        }
    }
}
