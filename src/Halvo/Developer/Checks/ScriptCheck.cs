using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Reads every script that a story or a lesson names, as the adventure screen would, and tells which ones it could not play.</summary>
sealed class ScriptCheck(Action<string> tell)
{
    public IEnumerator Run()
    {
        var (scripts, broken, done) = (Enumerate().DistinctBy(static script => script.Id).ToList(), new StringBuilder(), 0);
        var count = 0;
        foreach (var (id, title) in scripts)
        {
            tell($"{++done} / {scripts.Count}");
            var call = StorySceneUtil.FetchAdvScript(id);
            while (!call.IsCompleted) yield return null;
            if (Read(call.Success ? call.Result : null) is not { } fault) continue;
            count++;
            broken.Append('\n').Append(id).Append(' ').Append(title).Append('：').Append(fault.ReplaceLineEndings(" "));
        }
        tell($"{scripts.Count}本のうち、壊れている台本は{count}本です。{broken}");
    }

    /// <returns>What is wrong with it; null for a good one.</returns>
    public static string? Read(string? script)
    {
        if (script == null) return "台本がありません。";
        try
        {
            StoryAdvCmdParser.Parse(null, script);
            return null;
        }
        // Whatever the reader throws keeps the screen from opening.
        catch (Exception fault)
        {
            return fault.Message;
        }
    }

    static IEnumerable<(int Id, string Title)> Enumerate() =>
        Named(MasterData.gamestorymasters).Concat(Named(MasterData.characterstorymasters)).Concat(Named(MasterData.eventstorymasters)).Concat(Named(MasterData.factionstorymasters))
            .Concat(MasterData.factions.Select(static faction => (MasterData.Constant.TUTORIAL_UNION_SCRIPT_MASTER_HEAD_ID + faction.id, faction.name)));

    static IEnumerable<(int, string)> Named(IEnumerable<StoryMaster> stories) =>
        stories.Where(static story => story.adventureScriptId != null).Select(static story => (story.adventureScriptId!.Value, story.title));
}
