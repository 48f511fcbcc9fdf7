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

    [Layout] public StoryAdvBackgroundManager background { get; private set; } = null!;

    [Layout] public StoryAdvForegroundManager foreground { get; private set; } = null!;

    [Layout] public StoryAdvMessageManager messages { get; private set; } = null!;

    [Layout] public StoryAdvUserSelectionManager choices { get; private set; } = null!;

    [Layout] public StoryAdvIntroductionManager introductions { get; private set; } = null!;

    [Layout] public StoryAdvScreenEffectManager effects { get; private set; } = null!;

    [Layout] public StoryAdvButtonManager buttons { get; private set; } = null!;

    public StoryAdvSoundManager sound { get; } = new();

    public ProceedType proceedType { get; private set; }

    public bool isAuto => proceedType == ProceedType.Auto;

    public enum ProceedType
    {
        Manual = 0,
        Auto = 1,
    }

    enum Step { None, Preparing, Ready, Playing, Skipped, RunOut, Ended }

    public event Action? onReady;

    public event Action? onDidFinish;

    public event Action<ProceedType>? onChangeProceedType;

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

    public void SetProceedType(ProceedType type)
    {
        if (proceedType == type || step is Step.None or Step.Preparing) return;
        proceedType = type;
        onChangeProceedType?.Invoke(type);
        if (!isAuto || step != Step.Playing || list!.isLoading) return;
        messages.SetWaitInputMessage(false);
        Try(list.Click);
    }

    public void WillConfirmSkip()
    {
        SetProceedType(ProceedType.Manual);
        messages.SetWaitInputMessage(false);
    }

    public void DidConfirmSkip()
    {
        if (step is Step.Playing or Step.RunOut) skipShield.Show().OnComplete(EndSkipping);
    }

    public void DidCancelSkip()
    {
        if (step == Step.RunOut || step == Step.Playing && list!.isWaitingForTap) messages.SetWaitInputMessage(true);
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
        if (step is Step.Preparing or Step.Playing) Try(goOn ??= GoOn);
    }

    Action? goOn;

    void GoOn()
    {
        for (var i = 0; i < MostBatchesInFrame; i++)
        {
            if (list!.isLoading) list.TryRun();
            if (step is not (Step.Preparing or Step.Playing) || !list.isRunningCmdsCompleted) return;
            if (step == Step.Preparing && list.isAtBeginning)
            {
                step = Step.Ready;
                onReady?.Invoke();
                return;
            }
            if (list.isDidFinish)
            {
                step = Step.RunOut;
                messages.SetWaitInputMessage(true, isImmediately: true);
                messages.SetNextAnchor(true);
                return;
            }
            list.RunNextCommands();
        }
    }

    [Layout]
    void OnClickTapArea()
    {
        if (step == Step.RunOut) End();
        if (step != Step.Playing || list!.isLoading) return;
        SetProceedType(ProceedType.Manual);
        Try(list.Click);
    }

    /// <summary>Whoever leaves out the story still tells his name; that ends it.</summary>
    void EndSkipping()
    {
        if (step == Step.Playing && list!.FindNameInput() is { } question)
        {
            step = Step.Skipped;
            question.Run();
        }
        else End();
    }

    void End()
    {
        if (step is Step.None or Step.Ended) return;
        step = Step.Ended;
        messages.SetWaitInputMessage(false);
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
