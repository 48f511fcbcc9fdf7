using System;
using Engine;

namespace Halvo;

/// <summary>Plays a script: prepares the page, then goes on batch by batch, with taps, by itself, or not at all.</summary>
public sealed class StoryAdvCmdManager : BaseScript
{
    /// <summary>Commands that take no time follow each other at once, but a frame must end.</summary>
    const int MostBatchesInFrame = 20;

    [Layout] ButtonBase tapArea = null!;
    [Layout] ShowHideTween skipShield = null!;

    StoryAdvCmdList? list;
    Step step;

    [Layout] public StoryAdvFrameManager frames { get; private set; } = null!;

    [Layout] public StoryAdvPictureLayer background { get; private set; } = null!;

    [Layout] public StoryAdvPictureLayer foreground { get; private set; } = null!;

    [Layout] public StoryAdvMessageManager messages { get; private set; } = null!;

    [Layout] public StoryAdvUserSelectionManager choices { get; private set; } = null!;

    [Layout] public StoryAdvIntroductionManager introductions { get; private set; } = null!;

    [Layout] public StoryAdvScreenEffectManager effects { get; private set; } = null!;

    [Layout] public StoryAdvButtonManager buttons { get; private set; } = null!;

    public StoryAdvSoundManager sound { get; } = new();

    public bool isAuto { get; private set; }

    enum Step { None, Preparing, Ready, Playing, RunOut, Ended }

    public event Action? onReady;

    public event Action? onDidFinish;

    /// <summary>A command has failed: the story cannot go on.</summary>
    public event Action<Exception>? onFailed;

    /// <summary>Faults of the script are thrown here, before anything is seen.</summary>
    public void Setup(string script)
    {
        list = new StoryAdvCmdList(StoryAdvCmdParser.Parse(this, script));
        step = Step.Preparing;
    }

    public void StartStory()
    {
        if (step == Step.Ready) step = Step.Playing;
    }

    public void JumpTo(StoryAdvCmdBase command) => list!.JumpTo(command.cmdIndex);

    public void SetAuto(bool auto)
    {
        if (isAuto == auto || step is Step.None or Step.Preparing) return;
        isAuto = auto;
        buttons.ShowAuto(auto);
        if (!auto || step != Step.Playing || list!.isLoading) return;
        messages.SetHint(false);
        Try(list.Click);
    }

    public void WillConfirmSkip()
    {
        SetAuto(false);
        messages.SetHint(false);
    }

    public void DidConfirmSkip()
    {
        if (step == Step.Playing) skipShield.Show().OnComplete(End);
    }

    public void DidCancelSkip()
    {
        if (step == Step.RunOut || step == Step.Playing && list!.isWaitingForTap) messages.SetHint(true);
    }

    /// <summary>Nothing of the rest is shown.</summary>
    public void Finish() => End();

    protected override void OnCreate()
    {
        base.OnCreate();
        tapArea.AddValidatePlaySe(() => step == Step.Playing && list is { isLoading: false, isWaitingForTap: true });
    }

    protected override void Format()
    {
        base.Format();
        step = Step.None;
        sound.StopMessageSe();
    }

    protected override void OnUpdate()
    {
        if (step is Step.Preparing or Step.Playing) Try(GoOn);
    }

    void GoOn()
    {
        for (var i = 0; i < MostBatchesInFrame; i++)
        {
            if (list!.isLoading) list.TryRun();
            if (step is not (Step.Preparing or Step.Playing) || !list.isBatchCompleted) return;
            if (step == Step.Preparing && list.isAtBeginning)
            {
                step = Step.Ready;
                onReady?.Invoke();
                return;
            }
            if (list.isAtEnd)
            {
                step = Step.RunOut;
                messages.SetHint(true, isImmediately: true);
                messages.SetNextAnchor(true);
                return;
            }
            list.RunNext();
        }
    }

    [Layout]
    void OnClickTapArea()
    {
        if (step == Step.RunOut) End();
        if (step != Step.Playing || list!.isLoading) return;
        SetAuto(false);
        Try(list.Click);
    }

    void End()
    {
        if (step is Step.None or Step.Ended) return;
        step = Step.Ended;
        messages.SetHint(false);
        messages.SetNextAnchor(false);
        sound.StopMessageSe();
        onDidFinish?.Invoke();
    }

    void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            step = Step.Ended;
            onFailed?.Invoke(error);
        }
    }
}
