using Engine;

namespace Halvo;

/// <summary>Types a text while the speaker's mouth moves.</summary>
public sealed class StoryAdvCmdMessageShow(StoryAdvCmdSource source) : StoryAdvCmdBase(source, ["値"])
{
    protected override void OnRun()
    {
        var frame = player.frames.GetTalkingCharacterFrame();
        frame?.StartDisplayMessage();
        Play(new Sequence().Append(player.messages.SetMessage(this["値"], frame)).OnComplete(() => frame?.CompleteDisplayMessage()));
    }
}

public sealed class StoryAdvCmdMessageNewLine(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.messages.AddNewLine();
        SetCompleted();
    }
}

public sealed class StoryAdvCmdMessageNewPage(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.messages.ClearMessage();
        SetCompleted();
    }
}

/// <summary>2 takes twice as long for each letter.</summary>
public sealed class StoryAdvCmdMessageDelay : StoryAdvCmdBase
{
    readonly float scale;

    public StoryAdvCmdMessageDelay(StoryAdvCmdSource source) : base(source, null, ("値", "")) => scale = this["値"] == "" ? 1 : float.Max(0, ParseFloat("値"));

    protected override void OnRun()
    {
        player.messages.SetDelayScale(scale);
        SetCompleted();
    }
}

public sealed class StoryAdvCmdMessageHide(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.messages.SetDisplay(false);
        SetCompleted();
    }
}
