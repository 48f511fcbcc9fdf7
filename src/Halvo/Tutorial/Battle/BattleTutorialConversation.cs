using System;
using Engine;

namespace Halvo;

/// <summary>Friends explain on the left, others on the right, line by line. A tap says the line at once, the next one goes on.</summary>
public sealed class BattleTutorialConversation : Component
{
    [Layout] ButtonBase maskButton = null!;
    [Layout] BattleTutorialBalloon leftBalloon = null!;
    [Layout] BattleTutorialBalloon rightBalloon = null!;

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
        if ((leftBalloon.isPlaying ? leftBalloon : rightBalloon.isPlaying ? rightBalloon : null) is { } speaking)
        {
            speaking.CompleteImmediately();
            return;
        }
        if (BaseScene.instance!.tutorialManager.isPlayingForBattle) return;
        if (task.MoveNext())
        {
            var line = task.GetCurrent();
            var (balloon, other) = line.isAlly ? (leftBalloon, rightBalloon) : (rightBalloon, leftBalloon);
            other.Hide();
            balloon.Show(line, said => _onStartNewLine?.Invoke(said));
            return;
        }
        _curTask = null;
        leftBalloon.Hide();
        rightBalloon.Hide();
        maskButton.Object.Active = false;
        _onCompletedAll?.Invoke(task);
    }

    protected override void OnCreate() => maskButton.Object.Active = false;
}
