using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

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
        else PlayerNameDialog.Open("", Register);
    }

    protected override void OnClick() { }

    /// <summary>A name that is refused can be typed again; on the way to the title nobody is asked any more.</summary>
    void Register(string name) => Services.Get<UserService>().EditName(name).OnCompleted((Operation<UserEditNameResponse> call) =>
    {
        if (call.Success) End();
        else if (call.Exception is not { } failure || ErrorData.GetFromException(failure)?.actionType != Error.ActionType.ReturnToTop) PlayerNameDialog.Open(name, Register);
    });

    void End()
    {
        SetCompleted();
        player.Finish();
    }
}
