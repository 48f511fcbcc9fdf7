/*
 * Turns a story script into the ordered list of commands that a player runs, or throws at the
 * first line it cannot accept. Parse takes the text line by line: SplitOneLineStringToCmdStrings
 * makes command strings of each line, and Add looks each one up in the table and appends what it
 * builds. The commands share one StoryAdvScript per call. Only when the list is complete is it
 * checked, first for its single 初期化完了, then command by command, then for commands that may not
 * stand in the setup above it.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>
/// Makes commands of a script: "％" begins a command, "＠" a speaker, "＃" a remark, an empty line waits for a tap; everything else is
/// said, with commands in ｛｝ between the words.
/// </summary>
public static class StoryAdvCmdParser
{
    /// <summary>
    /// The full-width space. An ordinary space does not part a name from its arguments.
    /// </summary>
    const char Space = '　';

    /// <summary>
    /// Has to stand above the table: static fields are set in the order they are written, and the
    /// table would otherwise take null from here.
    /// </summary>
    static readonly Func<StoryAdvCmdSource, StoryAdvCmdBase> waitCompleted = static source => new StoryAdvCmdWaitCompleted(source);

    /// <summary>
    /// Maps a script word to the makers of its commands. One word may stand for several, made in
    /// the order given: 入力待ち改ページ waits for completion, then for input, then begins a new page. キャラ
    /// is missing here because Parse expands it itself.
    /// </summary>
    static readonly Dictionary<string, Word> words = new()
    {
        ["初期化完了"] = new(static source => new StoryAdvCmdInitializeCompleted(source)),
        ["スキップ禁止"] = new(static source => new StoryAdvCmdSkipIgnore(source)),
        ["名前入力"] = new(static source => new StoryAdvCmdInputName(source)),
        ["フレームロード"] = new(static source => new StoryAdvCmdFrameSetLoad(source)),
        ["フレーム設定"] = new(static source => new StoryAdvCmdFrameLoad(source)),
        ["フレーム入替え"] = new(static source => new StoryAdvCmdFrameReplace(source)),
        ["画面効果"] = new(static source => new StoryAdvCmdScreenEffect(source)),
        ["メッセージ表示"] = new(static source => new StoryAdvCmdMessageShow(source)),
        ["改行"] = new(static source => new StoryAdvCmdMessageNewLine(source)),
        ["改ページ"] = new(static source => new StoryAdvCmdMessageNewPage(source)),
        ["表示速度"] = new(static source => new StoryAdvCmdMessageDelay(source)),
        ["メッセージ非表示"] = new(static source => new StoryAdvCmdMessageHide(source)),
        ["入力待ち改ページ"] = new(waitCompleted, static source => new StoryAdvCmdWaitInput(source), static source => new StoryAdvCmdMessageNewPage(source)),
        ["入力待ち"] = new(waitCompleted, static source => new StoryAdvCmdWaitInput(source)),
        ["完了待ち"] = new(waitCompleted),
        ["待機"] = new(static source => new StoryAdvCmdWaitSeconds(source)),
        ["背景表示"] = new(static source => new StoryAdvCmdBackgroundShow(source)) { IsWaitedFor = true },
        ["前景表示"] = new(static source => new StoryAdvCmdForegroundShow(source)),
        ["キャラ紹介"] = new(static source => new StoryAdvCmdIntroductionCharacter(source)) { IsWaitedFor = true },
        ["連合紹介"] = new(static source => new StoryAdvCmdIntroductionFaction(source)) { IsWaitedFor = true },
        ["キャラ会話"] = new(static source => new StoryAdvCmdCharaTalking(source)),
        ["キャラ表示"] = new(static source => new StoryAdvCmdCharaShow(source)),
        ["キャラ表情"] = new(static source => new StoryAdvCmdCharaFace(source)),
        ["キャラエモート"] = new(static source => new StoryAdvCmdCharaEmoticon(source)),
        ["キャラ口同期"] = new(static source => new StoryAdvCmdCharaLipsync(source)),
        ["BGM再生"] = new(static source => new StoryAdvCmdSoundBgmPlay(source)),
        ["BGM停止"] = new(static source => new StoryAdvCmdSoundBgmStop(source)),
        ["SE再生"] = new(static source => new StoryAdvCmdSoundSePlay(source)),
        ["声再生"] = new(static source => new StoryAdvCmdSoundVoicePlay(source)),
        ["全音停止"] = new(static source => new StoryAdvCmdSoundStop(source)),
        ["ジャンプ先"] = new(static source => new StoryAdvCmdJumpNew(source)),
        ["ジャンプ"] = new(static source => new StoryAdvCmdJumpTo(source)) { IsWaitedFor = true },
        ["ユーザー連合"] = new(static source => new StoryAdvCmdUserFactionJump(source)) { IsWaitedFor = true },
        ["選択肢"] = new(static source => new StoryAdvCmdUserSelectionShow(source)) { IsWaitedFor = true },
    };

    /// <param name="player">Null to check a script only.</param>
    public static List<StoryAdvCmdBase> Parse(StoryAdvCmdManager? player, string source)
    {
        // A new StoryAdvScript for each call, so labels of one script are unknown to another.
        var (commands, script) = (new List<StoryAdvCmdBase>(), new StoryAdvScript());
        // Blank lines at the end are cut off first; each would otherwise become a wait for a tap.
        var lines = source.TrimEnd().Split('\n');
        // Without "\r" a blank line of a file with Windows line ends is really empty, which the
        // splitter tests for. Numbers count from 1 for the messages.
        for (var i = 0; i < lines.Length; i++)
            foreach (var text in SplitOneLineStringToCmdStrings(lines[i].Replace("\r", ""), i + 1)) Add(text, i + 1);
        ValidateCommands(commands);
        // Runs after the loop, when the commands further down exist too.
        foreach (var command in commands) command.Check();
        CheckSetup(commands);
        return commands;

        void Add(string text, int line)
        {
            // Only the first separator counts, so later ones stay within the arguments. 改行 alone
            // has no separator and gets "" as arguments.
            var cut = text.IndexOf(Space);
            var (name, arguments) = cut < 0 ? (text, "") : (text[..cut], text[(cut + 1)..]);
            if (name == "キャラ")
            {
                // One キャラ line becomes as many commands as Expand yields, each with its own
                // arguments. They take no part in the table, nor in its IsWaitedFor.
                foreach (var (word, rest) in new StoryAdvCmdCharacterCommon(Source(arguments)).Expand()) commands.Add(word(Source(rest)));
                return;
            }
            // An empty ｛｝ ends here as well, since its name is "".
            if (!words.TryGetValue(name, out var found)) throw new StoryAdvCmdParseException($"line {line}: {name}は未定義のコマンドです\nコマンド名を確認してください");
            foreach (var make in found.Make) commands.Add(make(Source(arguments)));
            if (found.IsWaitedFor) commands.Add(waitCompleted(Source("")));

            // Reads commands.Count at the moment of the call, so it must be called anew just
            // before each Add. Only then is the index the place the command takes in the list,
            // also when one word makes several.
            StoryAdvCmdSource Source(string arguments) => new(player, script, arguments, commands.Count, line);
        }
    }

    /// <summary>The commands of one line, each with its arguments.</summary>
    public static List<string> SplitOneLineStringToCmdStrings(string line, int lineNumber)
    {
        // Only a truly empty line counts: one that holds nothing but spaces is said like other
        // text.
        if (line == "") return ["入力待ち改ページ"];
        if (line[0] == '＃') return [];
        // The whole rest is one command; ｛｝ are not looked for in it.
        if (line[0] == '％') return [line[1..]];
        // ＠ is a short form: the line becomes a キャラ command with the name as its argument, which
        // Parse then expands.
        if (line[0] == '＠') return [$"キャラ{Space}名前：{line[1..]}"];
        // open is the place of a ｛ not yet closed, or -1. closed is the place of the last ｝; it
        // starts at -1 so that closed + 1 is where unsaid text begins, at first 0.
        var (parts, open, closed, hasTextBefore) = (new List<string>(), -1, -1, false);
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] == '｛')
            {
                // Braces cannot be nested.
                if (open >= 0) throw new StoryAdvCmdParseException($"line: {lineNumber} CommandStartCharError");
                // False when ｛ opens the line or directly follows a ｝: there is no text between to
                // say.
                if (i > closed + 1)
                {
                    parts.Add(Say(line[(closed + 1)..i]));
                    hasTextBefore = true;
                }
                open = i;
            }
            else if (line[i] == '｝')
            {
                if (open < 0) throw new StoryAdvCmdParseException($"{lineNumber}:行目 CommandEndCharError");
                parts.Add(line[(open + 1)..i]);
                (open, closed) = (-1, i);
            }
        }
        if (open >= 0) throw new StoryAdvCmdParseException($"{lineNumber}:行目 CommandEndCharError");
        if (closed < line.Length - 1) parts.Add(Say(line[(closed + 1)..]));
        // A line with words ends by waiting and breaking the line; one of commands alone adds
        // nothing. "あ｛改行｝い" gives five parts: あ said, 改行, い said, 完了待ち, 改行. hasTextBefore covers a
        // line whose words all stand before its last ｝.
        if (closed < line.Length - 1 || hasTextBefore) parts.AddRange(["完了待ち", "改行"]);
        return parts;

        // Gives words the same form as a written command, so Parse needs no case of its own for
        // them. A full-width space in the text does no harm, as the cut comes at the one before 値.
        static string Say(string text) => $"メッセージ表示{Space}値：\"{text}\"";
    }

    /// <summary>
    /// Exactly one 初期化完了 is needed. CheckSetup relies on it: with none, its start would be -1 and
    /// its loop would look at nothing.
    /// </summary>
    static void ValidateCommands(List<StoryAdvCmdBase> commands)
    {
        var count = commands.Count(static command => command is StoryAdvCmdInitializeCompleted);
        if (count != 1) throw new StoryAdvCmdParseException($"初期化完了コマンドは、スクリプト内で１回だけ記述する必要があります\nこのスクリプトでは{count}回記述されています");
    }

    /// <summary>Before the page is shown nobody can tap: a script that waits for it there would never begin.</summary>
    static void CheckSetup(List<StoryAdvCmdBase> commands)
    {
        var start = commands.FindIndex(static command => command is StoryAdvCmdInitializeCompleted);
        // Looks only at what stands above 初期化完了. A jump is refused there too if any of its targets
        // lies below, because it would leap over the end of the setup.
        for (var i = 0; i < start; i++)
            if (commands[i] is StoryAdvCmdWaitInput or StoryAdvCmdUserSelectionShow or StoryAdvCmdInputName or StoryAdvCmdIntroductionCharacter or StoryAdvCmdIntroductionFaction
                || commands[i] is IStoryAdvJumpCmd jump && jump.jumpToCmds.Any(label => label.cmdIndex > start))
                throw new StoryAdvCmdParseException($"{commands[i].lineNumber}行目: このコマンドは初期化完了より下に記述してください");
    }

    /// <summary>
    /// Make holds at least one maker for each word in the table, and its order is the order of the
    /// commands in the list.
    /// </summary>
    sealed record Word(params Func<StoryAdvCmdSource, StoryAdvCmdBase>[] Make)
    {
        /// <summary>What follows begins when it is complete.</summary>
        public bool IsWaitedFor { get; init; }
    }
}
