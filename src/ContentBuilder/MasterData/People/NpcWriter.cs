using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// "npc 9002 tatsu : タツ" with "job", "cv", and below "words" what the person says on which screen, below "battle" what
/// it shouts at which event: "BattleStart angry : いくぞ！". "voice=no" leaves them silent, "face=yuta" gives one
/// the small head of an avatar.
/// </summary>
public static class NpcWriter
{
    /// <summary>Where every portrait takes other eyes and another mouth.</summary>
    static readonly (int X, int Y) Eyes = (131, 197), Mouth = (186, 331);

    /// <summary>The same for people whose mouths carry a lifted arm.</summary>
    static readonly (int X, int Y) MouthWithHands = (-124, 290);

    static readonly Dictionary<string, string> Voices = new()
    {
        ["Win"] = "win", ["EmoteThankYou"] = "win", ["BattleWin"] = "win", ["BattleLose"] = "lose", ["GotDamaged"] = "hurt",
        ["PlayerIsDyingPlayer"] = "hurt", ["PlayerHasKilledByEnemyPlayer"] = "hurt", ["BurstCall"] = "call", ["ChainBurst"] = "cheer",
        ["BattleStart"] = "cheer", ["EnemyHasKilledByPlayerPlayer"] = "cheer", ["EnemyHasKilledByAllyAllySelf"] = "cheer",
        ["AllyHaveKilledByEnemyAllySelf"] = "hurt", ["EnemyHasKilledByPlayerEnemySelf"] = "hurt", ["EnemyHasKilledByAllyEnemySelf"] = "hurt",
        ["PlayerHasKilledByEnemyEnemySelf"] = "cheer", ["AllyHaveKilledByEnemyEnemySelf"] = "cheer", ["PlayerConnectCombo"] = "cheer", ["AllyConnectsCombo"] = "call",
    };

    public static void Write(Draft draft, SourceLine source)
    {
        var key = source.Word(2, "the name for sources");
        var npc = new NpcData { id = source.Int(1, "the number"), name = source.NeededText, cvName = "", jobTitle = "", faceiconName = key };
        draft.Name(key, npc.id, source);
        draft.Add(draft.Document.npcs, npc, source);
        npc.faceiconName = source.Option("face") ?? key;
        AddFaces(draft, npc.id, source, source.Option("hands") == "yes" ? MouthWithHands : Mouth);
        var hasVoice = source.Option("voice") != "no";
        source.CheckOptions();
        foreach (var line in source.Below.Select(line => line.Read()))
            switch (line.Kind)
            {
                case "job": npc.jobTitle = line.NeededText; break;
                case "cv": npc.cvName = line.NeededText; break;
                case "words": line.Below.ForEach(words => AddWords(draft, npc.id, words.Read(), hasVoice)); break;
                case "battle": line.Below.ForEach(shout => AddShout(draft, npc.id, shout.Read(), hasVoice)); break;
                default: throw line.Fault($"a person has no \"{line.Kind}\"");
            }
    }

    static void AddFaces(Draft draft, int npcId, SourceLine source, (int X, int Y) mouth) =>
        draft.Add(draft.Document.npcFacialExpressions, new NpcFacialExpressionData
        {
            id = npcId,
            npcId = npcId,
            eyeXCoordinate = Eyes.X,
            eyeYCoordinate = Eyes.Y,
            mouthXCoordinate = mouth.X,
            mouthYCoordinate = mouth.Y,
            usableExpressionTypes = [.. Enum.GetValues<Npc.FacialExpressionType>()],
        }, source);

    /// <summary>"shop_top happy when=evening : いらっしゃい！"; a situation stands after the scene's name.</summary>
    static void AddWords(Draft draft, int npcId, SourceLine line, bool hasVoice)
    {
        var hasSituation = line.Words.Count > 1 && int.TryParse(line.Words[1], out _);
        draft.Add(draft.Document.npcWordsMasters, new NpcWordsMasterData
        {
            id = line.IntOption("id") ?? draft.Document.npcWordsMasters.Count + 1,
            npcId = npcId,
            sceneName = line.Kind,
            situationNumber = hasSituation ? line.Int(1, "the situation") : null,
            facialExpressionType = Face(line, hasSituation ? 2 : 1),
            lipSync = true,
            cvName = hasVoice && line.Option("voice") is { } voice ? $"{{\"\"Voices\"\":[\"\"cv_{npcId}_{voice}\"\"]}}" : "",
            words = line.NeededText,
            occasion = ReadOccasion(line),
        }, line);
        line.CheckOptions();
    }

    /// <summary>"when=evening".</summary>
    public static Occasion ReadOccasion(SourceLine line) => line.Option("when") is not { } when ? Occasion.Always
        : Enum.TryParse(when, ignoreCase: true, out Occasion occasion) ? occasion : throw line.Fault($"there is no occasion \"{when}\"");

    /// <summary>An event by its name, or the number of a skill.</summary>
    static void AddShout(Draft draft, int npcId, SourceLine line, bool hasVoice)
    {
        if (!Enum.TryParse(line.Kind, out BattleCharacter.ReactionTriggerType trigger))
            throw line.Fault($"there is no event \"{line.Kind}\"");
        draft.Add(draft.Document.npcBattleReactionMasters, new NpcBattleReactionMasterData
        {
            id = draft.Document.npcBattleReactionMasters.Count + 1,
            npcId = npcId,
            triggerType = trigger,
            faceType = Face(line, 1),
            cvName = hasVoice ? $"cv_{npcId}_{Voices.GetValueOrDefault(line.Kind, "effort")}" : "",
            lipSync = true,
            words = line.NeededText,
        }, line);
    }

    static Npc.FacialExpressionType Face(SourceLine line, int index) => line.Words.Count <= index ? Npc.FacialExpressionType.Normal
        : Enum.TryParse(line.Words[index], ignoreCase: true, out Npc.FacialExpressionType face) ? face
        : throw line.Fault($"there is no face \"{line.Words[index]}\"");
}
