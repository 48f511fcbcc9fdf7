using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>One or two answers; each leads to its label.</summary>
public sealed class StoryAdvCmdUserSelectionShow : StoryAdvCmdBase, IStoryAdvCmdClickStopper, IStoryAdvJumpCmd
{
    readonly List<string> texts;
    List<StoryAdvCmdBase> labels = [];

    public StoryAdvCmdUserSelectionShow(StoryAdvCmdSource source) : base(source, ["名前", "A"], ("B", "")) =>
        texts = [.. new[] { this["A"], this["B"] }.Where(static text => text != "").Select(StoryAdvMessageReplaceUtil.Replace)];

    public IEnumerable<StoryAdvCmdBase> jumpToCmds => labels;

    protected override void OnCheck() => labels = [.. texts.Select((_, index) => source.script.Get(this, this["名前"] + (index == 0 ? "-A" : "-B")))];

    protected override void OnRun()
    {
        player.messages.SetNextAnchor(false);
        player.messages.SetWaitInputMessage(false);
        player.messages.UnsetTalkingArrow();
        player.frames.SetAllCharacterNotTalking().OnComplete(() => player.choices.Show(texts, index =>
        {
            player.JumpTo(labels[index]);
            SetCompleted();
        }));
    }

    /// <summary>Only an answer goes on.</summary>
    protected override void OnClick() { }
}

/// <summary>A new player gives himself a name. The adventure ends with it.</summary>
public sealed class StoryAdvCmdInputName(StoryAdvCmdSource source) : StoryAdvCmdBase(source), IStoryAdvCmdWait, IStoryAdvCmdClickStopper
{
    protected override void OnRun()
    {
        if (TutorialUtil.GetIsCleared(TutorialUtil.Read1_5)) End();
        else PlayerNameDialog.Ask(End);
    }

    protected override void OnClick() { }

    void End()
    {
        SetCompleted();
        player.Finish();
    }
}
