using System;
using Engine;

namespace Halvo;

/// <summary>A friend explains, line by line. A tap says the line at once, the next one goes on.</summary>
public sealed class BattleTutorialConversation : Component
{
    [Layout] ButtonBase maskButton = null!;
    [Layout] BattleTutorialBalloon balloon = null!;

    BattleTutorialTaskViewDirection? _curTask;
    Action<BattleTutorialDirection>? _onStartNewLine;
    Action<BattleTutorialTaskViewDirection>? _onCompletedAll;

    /// <param name="onStartNewLine">A line has been said.</param>
    public void Setup(Action<BattleTutorialDirection>? onStartNewLine, Action<BattleTutorialTaskViewDirection>? onCompletedAll) =>
        (_onStartNewLine, _onCompletedAll) = (onStartNewLine, onCompletedAll);

    public void Play(BattleTutorialTaskViewDirection taskData)
    {
        _curTask = taskData;
        maskButton.Object.Active = true;
        OnDidTappedScreen();
    }

    [Layout]
    void OnDidTappedScreen()
    {
        if (_curTask is not { } task) return;
        if (balloon.isPlaying)
        {
            balloon.CompleteImmediately();
            return;
        }
        if (BaseScene.instance!.tutorialManager.isPlayingForBattle) return;
        if (task.MoveNext())
        {
            balloon.Show(task.GetCurrent(), line => _onStartNewLine?.Invoke(line));
            return;
        }
        _curTask = null;
        balloon.Hide();
        maskButton.Object.Active = false;
        _onCompletedAll?.Invoke(task);
    }

    protected override void OnCreate() => maskButton.Object.Active = false;
}
