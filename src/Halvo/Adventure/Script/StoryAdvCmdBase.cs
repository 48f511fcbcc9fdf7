using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>A command of an adventure. It reads its arguments when it is made, runs once, and completes by itself or by a tap.</summary>
public abstract class StoryAdvCmdBase
{
    readonly Dictionary<string, string> values = [];
    readonly string[] needed;
    Sequence? playing;

    protected StoryAdvCmdBase(StoryAdvCmdSource source, string[]? needed = null, params (string Key, string Value)[] optional)
    {
        this.source = source;
        this.needed = needed ?? [];
        foreach (var key in this.needed) values[key] = "";
        foreach (var (key, value) in optional) values[key] = value;
        if (source.arguments == "") return;
        foreach (var (key, value) in StoryAdvArguments.Read(source.arguments, source.line))
        {
            if (!values.ContainsKey(key))
                throw Fault($"{key}：\"{value}\"の解析に失敗しました\n解析できない引数を削除してください\n必要な値：{List(this.needed)}\nオプション値：{List(optional.Select(static option => option.Key))}");
            values[key] = value;
        }
        if (Array.Find(this.needed, key => values[key] == "") is { } missing)
            throw Fault($"必要な引数　{missing}：\"\"の解析に失敗しました\n必要な引数を指定してください\n必要な値：{List(this.needed)}");
    }

    public StoryAdvCmdSource source { get; }

    public int cmdIndex => source.index;

    public int lineNumber => source.line;

    public StoryAdvCmdStateType cmdStateType { get; private set; }

    /// <summary>Whether a tap is heard while it waits for one.</summary>
    public virtual bool PlayClickSe() => false;

    protected StoryAdvCmdManager player => source.player!;

    public void Run()
    {
        if (cmdStateType != StoryAdvCmdStateType.Initialized) return;
        cmdStateType = StoryAdvCmdStateType.Running;
        OnRun();
    }

    public void SetCompleted()
    {
        if (cmdStateType != StoryAdvCmdStateType.Running) return;
        cmdStateType = StoryAdvCmdStateType.Completed;
        var moving = playing;
        playing = null;
        // Whatever was under way takes its end, with all that it would have done.
        moving?.Finish(callbacks: true);
        OnCompleted();
    }

    public void Click()
    {
        if (cmdStateType == StoryAdvCmdStateType.Running) OnClick();
    }

    /// <summary>The whole script has been read.</summary>
    public void Check()
    {
        if (cmdStateType == StoryAdvCmdStateType.Initialized) OnCheck();
    }

    public override string ToString() => $"{cmdIndex} {lineNumber}行目:{GetType().Name} {string.Join(' ', values.Select(static pair => $"{pair.Key}：\"{pair.Value}\""))}";

    protected abstract void OnRun();

    protected virtual void OnCheck() { }

    protected virtual void OnCompleted() { }

    protected virtual void OnClick() => SetCompleted();

    /// <summary>The command is complete when the movement has ended.</summary>
    protected void Play(Sequence steps)
    {
        playing = steps;
        steps.OnComplete(SetCompleted);
    }

    protected string this[string key] => values[key];

    protected StoryAdvCmdParseException Fault(string problem) => new($"{lineNumber}行目: {problem}");

    protected int ParseInt(string key) => int.TryParse(values[key], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        ? number : throw Fault($"{key}：\"{values[key]}\"の解析に失敗しました\n{key}：\"0\",\"1\",\"2\"...で設定してください");

    protected float ParseFloat(string key) => float.TryParse(values[key], NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)
        ? number : throw Fault($"{key}：\"{values[key]}\"の解析に失敗しました\n{key}：\"0.1\",\"0.2\",\"0.3\"...で設定してください");

    /// <summary>One of several words, by its number.</summary>
    /// <param name="problem">Told to the writer who used another one.</param>
    protected int ReadWord(string key, string problem, params string[] words) => Array.IndexOf(words, values[key]) is >= 0 and var found ? found : throw Fault(problem);

    protected Color ReadColor(string text)
    {
        try
        {
            return Color.Parse(text);
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            throw Fault($"色：{text}の解析に失敗しました #FFFFFFのように記述してください");
        }
    }

    static string List(IEnumerable<string> keys) => string.Join(',', keys) is { Length: > 0 } list ? list : "なし";
}
