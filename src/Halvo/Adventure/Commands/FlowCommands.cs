/*
 * Steers the course of a story: its start, its waits, its labels and its jumps. Commands that take
 * time hand a sequence to Play, while the others call SetCompleted at once; only the wait for a
 * tap may do neither. Jumps take two steps. A label registers itself with the script when it is
 * built, and the jumping commands look it up in OnCheck and go there in OnRun.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The page is ready: it comes in, and the story begins.</summary>
public sealed class StoryAdvCmdInitializeCompleted(StoryAdvCmdSource source) : StoryAdvCmdBase(source), IStoryAdvCmdWait
{
    /// <summary>
    /// If the background shows already there is nothing to bring in, and an empty sequence is
    /// played.
    /// </summary>
    protected override void OnRun() => Play(player.background.isShown ? new Sequence() : player.frames.ShowAll());
}

public sealed class StoryAdvCmdSkipIgnore(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.buttons.SetSkipButtonDisbale();
        SetCompleted();
    }
}

/// <summary>What follows begins when everything before it is complete.</summary>
public sealed class StoryAdvCmdWaitCompleted(StoryAdvCmdSource source) : StoryAdvCmdBase(source), IStoryAdvCmdWait
{
    protected override void OnRun() => SetCompleted();
}

/// <summary>Waits for a tap, or for a moment if the story runs by itself.</summary>
public sealed class StoryAdvCmdWaitInput(StoryAdvCmdSource source) : StoryAdvCmdBase(source), IStoryAdvCmdWait, IStoryAdvCmdClickStopper
{
    const double AutoSeconds = 1;

    public override bool PlayClickSe() => true;

    /// <summary>
    /// By itself the story goes on after AutoSeconds. Otherwise nothing is played or completed
    /// here, so the command stays open until it is completed from outside.
    /// </summary>
    protected override void OnRun()
    {
        player.messages.SetNextAnchor(true);
        if (player.isAuto) Play(new Sequence().Wait(AutoSeconds));
        else player.messages.SetWaitInputMessage(true);
    }

    /// <summary>
    /// Takes back what OnRun put up, whichever way the wait ended, and clears the signs of the page
    /// just read.
    /// </summary>
    protected override void OnCompleted()
    {
        player.frames.HideAllEmoticion();
        player.messages.SetNextAnchor(false);
        player.messages.SetWaitInputMessage(false);
    }
}

public sealed class StoryAdvCmdWaitSeconds : StoryAdvCmdBase, IStoryAdvCmdWait
{
    readonly float seconds;

    public StoryAdvCmdWaitSeconds(StoryAdvCmdSource source) : base(source, ["値"]) => seconds = ParseFloat("値");

    protected override void OnRun() => Play(new Sequence().Wait(seconds));
}

/// <summary>A label.</summary>
public sealed class StoryAdvCmdJumpNew : StoryAdvCmdBase
{
    public StoryAdvCmdJumpNew(StoryAdvCmdSource source) : base(source, ["名前"]) => source.script.Register(this["名前"], this);

    protected override void OnRun() => SetCompleted();
}

public sealed class StoryAdvCmdJumpTo(StoryAdvCmdSource source) : StoryAdvCmdBase(source, ["名前"]), IStoryAdvCmdClickStopper, IStoryAdvJumpCmd
{
    StoryAdvCmdBase label = null!;

    public IEnumerable<StoryAdvCmdBase> jumpToCmds => [label];

    /// <summary>
    /// Not in the constructor, because a label further down the script is registered only once its
    /// own command has been built.
    /// </summary>
    protected override void OnCheck() => label = source.script.Get(this, this["名前"]);

    protected override void OnRun()
    {
        player.JumpTo(label);
        SetCompleted();
    }
}

/// <summary>Tells the members of one faction something else than all others.</summary>
public sealed class StoryAdvCmdUserFactionJump : StoryAdvCmdBase, IStoryAdvCmdClickStopper, IStoryAdvJumpCmd
{
    readonly bool isFirst;
    StoryAdvCmdBase first = null!, second = null!;

    /// <summary>
    /// Membership is settled when the command is built, not when it runs. Without user data the
    /// comparison with null is false, so the player counts as no member.
    /// </summary>
    public StoryAdvCmdUserFactionJump(StoryAdvCmdSource source) : base(source, ["名前", "連合ID"], ("条件", "＝＝"))
    {
        var isMember = MyUserData.Instance?.user?.factionId == ParseInt("連合ID");
        isFirst = this["条件"] switch
        {
            "＝＝" => isMember,
            "！＝" => !isMember,
            _ => throw Fault("条件が定義されていません。＝＝、！＝の中から指定してください"),
        };
    }

    public IEnumerable<StoryAdvCmdBase> jumpToCmds => [first, second];

    /// <summary>
    /// Both labels are looked up, whichever will be used. For the name X, ＝＝ sends members to X-A
    /// and all others to X-B; ！＝ swaps the two.
    /// </summary>
    protected override void OnCheck() => (first, second) = (source.script.Get(this, this["名前"] + "-A"), source.script.Get(this, this["名前"] + "-B"));

    protected override void OnRun()
    {
        player.JumpTo(isFirst ? first : second);
        SetCompleted();
    }
}
