using System.Collections.Generic;

namespace Halvo;

/// <summary>
/// The commands of a script in batches that run together: one that waits alone, or all up to the next one that waits. What the batch
/// and everything that a tap may reach needs is loaded before it runs.
/// </summary>
public sealed class StoryAdvCmdList(List<StoryAdvCmdBase> commands)
{
    readonly HashSet<int> asked = [];
    readonly int lastStopper = commands.FindLastIndex(static command => command is IStoryAdvCmdClickStopper);
    int start, end = -1, jump = -1, loadEnd;

    public bool isLoading { get; private set; }

    /// <summary>The last batch has been chosen.</summary>
    public bool isDidFinish => end >= commands.Count - 1;

    /// <summary>Everything that prepares the page has run.</summary>
    public bool isAtBeginning => !isDidFinish && commands[end + 1] is StoryAdvCmdInitializeCompleted;

    public bool isRunningCmdsCompleted
    {
        get
        {
            for (var i = start; i <= end; i++)
                if (commands[i].cmdStateType != StoryAdvCmdStateType.Completed) return false;
            return !isLoading;
        }
    }

    /// <summary>A tap would end the waiting for one.</summary>
    public bool isWaitingForTap
    {
        get
        {
            for (var i = start; i <= end; i++)
                if (commands[i].cmdStateType == StoryAdvCmdStateType.Running && commands[i].PlayClickSe()) return true;
            return false;
        }
    }

    public void JumpTo(int index) => jump = index;

    /// <summary>Still to come. Who skips the story is asked all the same.</summary>
    public StoryAdvCmdBase? FindNameInput() => commands.Find(static command => command is StoryAdvCmdInputName { cmdStateType: StoryAdvCmdStateType.Initialized });

    public void RunNextCommands()
    {
        start = end = jump > 0 ? jump : end + 1;
        jump = -1;
        if (commands[start] is not IStoryAdvCmdWait)
            while (end + 1 < commands.Count && commands[end + 1] is not IStoryAdvCmdWait) end++;
        isLoading = true;
        loadEnd = FindLoadEnd();
        for (var i = start; i <= loadEnd; i++)
            if (commands[i] is IStoryAdvCmdLoadAsync loading && asked.Add(i)) loading.LoadAsync();
        TryRun();
    }

    /// <summary>Runs the batch as soon as everything is there.</summary>
    public void TryRun()
    {
        for (var i = start; i <= loadEnd; i++)
            if (commands[i] is IStoryAdvCmdLoadAsync { isCompletedLoadAsync: false }) return;
        isLoading = false;
        for (var i = start; i <= end; i++) commands[i].Run();
    }

    /// <summary>Completes everything up to the next command that no tap passes.</summary>
    public void Click()
    {
        if (commands[end] is not IStoryAdvCmdClickStopper)
            while (end + 1 < commands.Count && commands[end + 1] is not IStoryAdvCmdClickStopper) end++;
        for (var i = start; i <= end; i++)
        {
            commands[i].Run();
            commands[i].Click();
        }
    }

    /// <summary>As far as a tap may reach. Behind the last command that stops one it reaches the end.</summary>
    int FindLoadEnd()
    {
        var stopper = commands.FindIndex(end, static command => command is IStoryAdvCmdClickStopper);
        return stopper < 0 || stopper == lastStopper ? commands.Count - 1 : stopper;
    }
}
