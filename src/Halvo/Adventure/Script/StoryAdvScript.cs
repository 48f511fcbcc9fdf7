using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is known of a script while it is read: its labels, and the page that frames are set into.</summary>
public sealed class StoryAdvScript
{
    readonly Dictionary<string, StoryAdvCmdBase> labels = [];

    public AdventureFrameSetMasterData? frameSet { get; set; }

    public void Register(string name, StoryAdvCmdBase label)
    {
        if (!labels.TryAdd(name, label)) throw new StoryAdvCmdParseException($"{label.lineNumber}行目: 名前:{name} は既にジャンプ地点に登録されています");
    }

    /// <summary>Jumps only lead down.</summary>
    public StoryAdvCmdBase Get(StoryAdvCmdBase from, string name)
    {
        if (!labels.TryGetValue(name, out var label)) throw new StoryAdvCmdParseException($"{from.lineNumber}行目: ジャンプ名:{name} は登録されていません");
        if (label.cmdIndex <= from.cmdIndex) throw new StoryAdvCmdParseException($"{from.lineNumber}行目: ジャンプ名:{name} は上の行に定義されています\nジャンプ名は下の行に定義する必要があります");
        return label;
    }
}
