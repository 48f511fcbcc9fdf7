/*
 * Makes the characters of a story speak, appear, change their face and move their mouth.
 * StoryAdvCmdCharacterCommon only splits a speaker's line into the other commands. Those read and
 * check their arguments in the constructor, so a mistake in the script shows when the command is
 * built and not in the middle of the story. In OnRun they act on the player's frame for 名前, and
 * either hand a sequence to Play or call SetCompleted themselves.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A speaker's line: one command for each thing that it says about him. It is never played itself.</summary>
public sealed class StoryAdvCmdCharacterCommon(StoryAdvCmdSource source)
    : StoryAdvCmdBase(source, ["名前"], ("表示", ""), ("表情", ""), ("表示名", ""), ("エフェクト", ""), ("エモート", ""), ("口同期", ""), ("表情継続", "継続"))
{
    public List<(Func<StoryAdvCmdSource, StoryAdvCmdBase> Make, string Arguments)> Expand()
    {
        var commands = new List<(Func<StoryAdvCmdSource, StoryAdvCmdBase>, string)>();
        if (this["エフェクト"] != "") commands.Add((static source => new StoryAdvCmdCharaEffect(source), Write("エフェクト")));
        if (this["表示"] != "") commands.Add((static source => new StoryAdvCmdCharaShow(source), Write("表示")));
        if (this["表情"] != "") commands.Add((static source => new StoryAdvCmdCharaFace(source), Write("表情", "表情継続")));
        commands.Add((static source => new StoryAdvCmdCharaTalking(source), this["表示名"] == "" ? Write() : Write("表示名")));
        if (this["エモート"] != "") commands.Add((static source => new StoryAdvCmdCharaEmoticon(source), Write("エモート")));
        if (this["口同期"] != "") commands.Add((static source => new StoryAdvCmdCharaLipsync(source), Write("口同期")));
        return commands;
    }

    protected override void OnRun() => SetCompleted();

    /// <summary>In quotes, so that names with wide spaces stay whole.</summary>
    string Write(params string[] keys) => string.Join('　', keys.Prepend("名前").Select(key => $"{key}：\"{this[key]}\""));
}

/// <summary>Who speaks from now on. Without a frame it is a voice, and all others listen.</summary>
public sealed class StoryAdvCmdCharaTalking : StoryAdvCmdBase, IStoryAdvCmdWait
{
    readonly string displayName;

    /// <summary>
    /// A given 表示名 wins, and then the name need not be in the master data. なし and モノローグ show no
    /// name. Any other name must have a row there: with an npcId the name comes from NpcData,
    /// without one the script's own name is shown.
    /// </summary>
    public StoryAdvCmdCharaTalking(StoryAdvCmdSource source) : base(source, ["名前"], ("表示名", ""))
    {
        var name = this["名前"];
        if (this["表示名"] != "") displayName = this["表示名"];
        else if (name is "なし" or "モノローグ") displayName = "";
        else
        {
            var row = AdventureCharacterMasterData.GetByName(name) ?? throw Fault($"キャラ名：{name}がマスターデータに定義されていません。");
            displayName = row.npcId is { } id ? NpcData.GetName(id) : name;
        }
    }

    protected override void OnRun()
    {
        player.messages.ClearMessage();
        // The message window is hidden only when the speaker changes, so it stays up while the
        // same character goes on. With no talking frame the key is null, which counts as a change.
        if (player.frames.GetTalkingCharacterFrame()?.data?.characterKey != this["名前"]) player.messages.SetDisplay(false);
        player.messages.SetCharacterName(displayName);
        Play(player.frames.SetCharacterTalking(this["名前"]));
    }

    protected override void OnCompleted() => player.messages.SetNextAnchor(false);
}

public sealed class StoryAdvCmdCharaShow : StoryAdvCmdBase
{
    readonly bool isDisplay;

    public StoryAdvCmdCharaShow(StoryAdvCmdSource source) : base(source, ["名前"], ("表示", "表示")) => isDisplay = ReadWord("表示", "未定義の表示が指定されています。表示、非表示の中から指定してください", "表示", "非表示") == 0;

    protected override void OnRun()
    {
        player.messages.SetDisplay(false);
        // First all characters stop talking, then this one comes or goes. Without a frame for the
        // name only the first step is left.
        var steps = new Sequence().Append(player.frames.SetAllCharacterNotTalking());
        if (player.frames.GetCharacterFrame(this["名前"]) is { } frame) steps.Append(frame.ShowCharacter(isDisplay));
        Play(steps);
    }
}

public sealed class StoryAdvCmdCharaFace : StoryAdvCmdBase
{
    readonly Npc.FacialExpressionType face;
    readonly bool isKept;

    /// <summary>
    /// Goes from the name to its row, its npcId and the expressions usable for it; a gap at any of
    /// these is a fault of its own. The word is then looked up among all expressions, so that a
    /// misspelt word and a real expression which this character lacks give different messages, each
    /// listing what was possible.
    /// </summary>
    public StoryAdvCmdCharaFace(StoryAdvCmdSource source) : base(source, ["名前", "表情"], ("表情継続", "継続"))
    {
        var (name, word) = (this["名前"], this["表情"]);
        var row = AdventureCharacterMasterData.GetByName(name) ?? throw Fault($"キャラ名：{name} キャラクターがAdventureCharacterMansterDataに登録されていません");
        var npc = NpcData.Get(row.npcId ?? throw Fault($"キャラ名：{name} 立ち絵が存在しないキャラクターにエモートを表示しようとしました"));
        var usable = npc?.facialExpressionData?.usableExpressionTypes ?? throw Fault($"キャラ名：{name} 表情が存在しないキャラクターにエモートを表示しようとしました");
        isKept = ReadWord("表情継続", "未定義の表情継続が指定されています。継続、なしの中から指定してください", "継続", "なし") == 0;
        var all = Enum.GetValues<Npc.FacialExpressionType>();
        var found = Array.FindIndex(all, type => type.ToJapaneseString() == word);
        if (found < 0) throw Fault($"表情：{word} 表情名の解析に失敗しました\n想定：{List(all)}");
        face = all[found];
        if (!usable.Contains(face)) throw Fault($"キャラ名：{name} 表情：{word} \nこのキャラクターに存在しない表情を表示しようとしました\n想定：{List(usable)}");

        static string List(IEnumerable<Npc.FacialExpressionType> faces) => string.Join(", ", faces.Select(static type => type.ToJapaneseString()));
    }

    protected override void OnRun()
    {
        // Without a frame nothing changes, but the command still completes.
        player.frames.GetCharacterFrame(this["名前"])?.SetFaceType(face, isKept);
        SetCompleted();
    }
}

public sealed class StoryAdvCmdCharaEffect : StoryAdvCmdBase
{
    readonly bool isSilhouette;

    /// <summary>
    /// ReadWord gives the position of the word in the list, so 1 stands for シルエット.
    /// </summary>
    public StoryAdvCmdCharaEffect(StoryAdvCmdSource source) : base(source, ["名前"], ("エフェクト", "なし")) => isSilhouette = ReadWord("エフェクト", "未定義のエフェクトが指定されています。なし、シルエットの中から指定してください", "なし", "シルエット") == 1;

    protected override void OnRun()
    {
        player.frames.GetCharacterFrame(this["名前"])?.SetSilhouette(isSilhouette);
        SetCompleted();
    }
}

/// <summary>A sign beside the head. It stays until the next page of text.</summary>
public sealed class StoryAdvCmdCharaEmoticon : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly AdventureEmoticonMasterData row;
    Sprite? picture;

    public StoryAdvCmdCharaEmoticon(StoryAdvCmdSource source) : base(source, ["名前", "エモート"]) =>
        row = AdventureEmoticonMasterData.GetByName(this["エモート"]) ?? throw Fault($"{this["エモート"]} がエモーティコンマスターデータに存在しません");

    public bool isCompletedLoadAsync { get; private set; }

    /// <summary>
    /// Loads picture and sound together; a row without sound puts in an operation that is already
    /// complete. The flag turns true even if the picture failed to load, and ShowEmoticon then gets
    /// null. The picture is set before the flag, so whoever sees the flag finds the picture in
    /// place.
    /// </summary>
    public void LoadAsync()
    {
        var load = row.LoadAsync(player.Object);
        Operation.WaitAll([load, row.hasSe ? player.sound.Load(row.sePath) : Operation.Completed]).OnCompleted(_ => (picture, isCompletedLoadAsync) = (load.Success ? load.Result?.AssetObject : null, true));
    }

    protected override void OnRun()
    {
        if (row.hasSe) player.sound.PlaySe(row.sePath);
        player.frames.GetCharacterFrame(this["名前"])?.ShowEmoticon(picture);
        SetCompleted();
    }
}

/// <summary>Whether the mouth follows the words.</summary>
public sealed class StoryAdvCmdCharaLipsync : StoryAdvCmdBase
{
    readonly LipSyncType type;

    /// <summary>
    /// The position of the word becomes the enum's value, so words and LipSyncType must keep the
    /// same order: なし開 is at position 2, NotSyncOpen.
    /// </summary>
    public StoryAdvCmdCharaLipsync(StoryAdvCmdSource source) : base(source, ["名前"], ("口同期", "あり")) => type = (LipSyncType)ReadWord("口同期", $"口同期　{this["口同期"]}　の解析に失敗しました。\n口同期　{{あり|なし}}　で定義してください。", "あり", "なし", "なし開", "なし閉");

    public enum LipSyncType { Sync = 0, NotSyncDefault = 1, NotSyncOpen = 2, NotSyncClose = 3 }

    protected override void OnRun()
    {
        // A missing frame is logged with its line in the script, and the story goes on.
        if (player.frames.GetCharacterFrame(this["名前"]) is { } frame) frame.shouldLipsync = type;
        else Debug.LogError($"{lineNumber}行目 : 口同期　{this["口同期"]} の実行に失敗しました。");
        SetCompleted();
    }
}
