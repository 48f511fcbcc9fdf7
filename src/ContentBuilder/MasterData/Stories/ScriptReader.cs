/*
 * Stores each adventure script as it is written and checks its command lines against the names in
 * the document. Read takes the files one by one; the first Check walks the lines of a script, and
 * the second takes a single line apart and looks up what it names. Faults are gathered in
 * draft.Faults, so one run reports the bad lines of all scripts. The background, character, sound
 * and other adventure tables must be filled before Read is called, or their names count as
 * unknown.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// Takes over the scripts of adventures, scripts/101.txt and so on, in the player's own format, and finds every name in
/// them that nothing carries.
/// </summary>
public sealed class ScriptReader(Draft draft)
{
    const char Command = '％', Speaker = '＠', Space = '\u3000', Colon = '：';

    static readonly string[] Words =
    [
        "初期化完了", "スキップ禁止", "名前入力", "フレームロード", "フレーム設定", "フレーム入替え", "画面効果", "メッセージ表示", "改行",
        "改ページ", "表示速度", "メッセージ非表示", "入力待ち改ページ", "入力待ち", "完了待ち", "待機", "背景表示", "前景表示", "キャラ紹介",
        "連合紹介", "キャラ", "キャラ会話", "キャラ表示", "キャラ表情", "キャラエモート", "キャラ口同期", "BGM再生", "BGM停止", "SE再生",
        "声再生", "全音停止", "ジャンプ先", "ジャンプ", "ユーザー連合", "選択肢",
    ];

    /// <summary>
    /// Accepted as backgrounds though no row of the background table needs to carry them.
    /// </summary>
    static readonly string[] AnyPlace = ["なし", "白画像", "ユーザー連合本拠地"];

    static readonly string[] Faces =
        [.. Enum.GetValues<Npc.FacialExpressionType>().Select(face => face.ToJapaneseString())];

    readonly ClientDataJsonResponse d = draft.Document;

    public void Read(IEnumerable<(string File, string Name)> files)
    {
        foreach (var (file, name) in files)
        {
            var text = File.ReadAllText(file).Replace("\r", "").TrimEnd();
            // A bad file name is noted without stopping, so the lines of that script are still
            // checked.
            if (!int.TryParse(Path.GetFileNameWithoutExtension(name), out var id))
                draft.Faults.Add($"scripts/{name}: a script is called by its number");
            draft.World.scripts.Add(new AdventureScriptMasterData { id = id, script = text });
            Check($"scripts/{name}", text.Split('\n'));
        }
    }

    void Check(string file, string[] lines)
    {
        // Both outlive the single line: frames is the size of the set loaded last, and starts
        // counts the opening command over the whole script.
        int frames = 0, starts = 0;
        for (var i = 0; i < lines.Length; i++)
            try
            {
                // Lines that start with neither sign are passed over, empty ones included.
                if (lines[i].Length > 0 && lines[i][0] is Command or Speaker)
                    Check(lines[i], new SourceLine(file, i + 1, lines[i]), ref frames, ref starts);
            }
            catch (SourceFault fault)
            {
                draft.Faults.Add(fault.Message);
            }
        if (starts != 1)
            draft.Faults.Add($"{file}: \"初期化完了\" stands in a script once, not {starts} times");
    }

    void Check(string text, SourceLine line, ref int frames, ref int starts)
    {
        var parts = text[1..].Split(Space);
        var word = text[0] == Speaker ? "キャラ" : parts[0];
        var arguments = parts.Skip(1).Select(part => part.Split(Colon, 2)).ToDictionary(pair => pair[0], pair => pair.ElementAtOrDefault(1) ?? "");
        // A speaker's line has its name where a command has its word, so it is moved to the
        // argument the character check below reads.
        if (text[0] == Speaker)
            arguments["名前"] = parts[0];
        if (!Words.Contains(word))
            throw line.Fault($"\"{word}\" is no command");
        var name = arguments.GetValueOrDefault("名前", "");
        switch (word)
        {
            case "初期化完了": starts++; break;
            case "フレームロード":
                frames = (d.adventureFrameSetMasters.Find(row => row.name == name) ?? throw line.Fault($"there are no frames \"{name}\"")).frameCount;
                break;
            // Matches only when the frame is out of range; a good number falls through the switch.
            // As frames starts at 0, any number is refused until a set has been loaded.
            case "フレーム設定" or "フレーム入替え" when line.ToInt(name) is var frame && (frame < 1 || frame > frames):
                throw line.Fault($"there are only {frames} frames");
            case "背景表示": Known(name, d.adventureBackgroundMasters, AnyPlace); break;
            case "前景表示": Known(name, d.adventureForegroundMasters, "なし"); break;
            case "BGM再生": Known(name, d.adventureBgmMasters); break;
            case "SE再生": Known(name, d.adventureSeMasters); break;
            case "声再生": Known(name, d.adventureCharacterVoiceMasters); break;
            case "キャラ" or "キャラ会話" or "キャラ表示" or "キャラ表情" or "キャラエモート" or "キャラ口同期" or "キャラ紹介":
                Known(name, d.adventureCharacterMasters, "なし", "モノローグ");
                break;
        }
        // These arguments are checked on whichever command they appear, beside the check of its
        // main name.
        if (arguments.TryGetValue("キャラ名", out var person))
            Known(person, d.adventureCharacterMasters);
        if (arguments.TryGetValue("背景名", out var place))
            Known(place, d.adventureBackgroundMasters, AnyPlace);
        if (arguments.TryGetValue("エモート", out var sign))
            Known(sign, d.adventureEmoticonMasters);
        if (arguments.TryGetValue("表情", out var face) && !Faces.Contains(face))
            throw line.Fault($"there is no face \"{face}\"");

        // Other names are those that need no row. The type of the rows tells the reader of the
        // fault which table was searched.
        void Known<T>(string wanted, List<T> rows, params string[] others) where T : NamedMasterRow<T>
        {
            if (!others.Contains(wanted) && !rows.Exists(row => row.name == wanted))
                throw line.Fault($"nothing is called \"{wanted}\" among {typeof(T).Name}");
        }
    }
}
