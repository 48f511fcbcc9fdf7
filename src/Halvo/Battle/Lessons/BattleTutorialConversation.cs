using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Friends explain on the left, others on the right, line by line. A tap says the line at once, the next one goes on.</summary>
public sealed class BattleTutorialConversation : Component
{
    [Layout] ButtonBase maskButton = null!;
    [Layout] Image shade = null!;
    [Layout] BattleTutorialBalloon leftBalloon = null!;
    [Layout] BattleTutorialBalloon rightBalloon = null!;

    BattleTutorialTaskViewDirection? _curTask;
    Action<BattleTutorialDirection>? _onStartNewLine;
    Action<BattleTutorialTaskViewDirection>? _onCompletedAll;

    /// <summary>The next tap anywhere is for the one who speaks.</summary>
    public bool isTalking => maskButton.Object.Active;

    /// <summary>No control is being explained.</summary>
    public bool isShading => isTalking && shade.Object.Active;

    /// <param name="onStartNewLine">A line has been said.</param>
    public void Setup(Action<BattleTutorialDirection>? onStartNewLine, Action<BattleTutorialTaskViewDirection>? onCompletedAll) =>
        (_onStartNewLine, _onCompletedAll) = (onStartNewLine, onCompletedAll);

    public void Play(BattleTutorialTaskViewDirection taskData)
    {
        _curTask = taskData;
        maskButton.Object.Active = shade.Object.Active = true;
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
        if (Managers.Get<TutorialManager>().isPlayingForBattle) return;
        if (task.MoveNext() && task.GetCurrent() is { } line)
        {
            var (balloon, other) = line.isAlly ? (leftBalloon, rightBalloon) : (rightBalloon, leftBalloon);
            other.Hide();
            balloon.Show(line, OnCurrentSerifCompleted);
            return;
        }
        // First: what follows may be another conversation.
        _curTask = null;
        SetHidden();
        _onCompletedAll?.Invoke(task);
    }

    /// <summary>If the last words ask to touch something, the next touch is already for that: the words stay until it is done.</summary>
    public void OnCurrentSerifCompleted(BattleTutorialDirection direction)
    {
        _onStartNewLine?.Invoke(direction);
        // Controls look as closed as they are, but for what is being explained.
        shade.Object.Active = direction.GetFocusable() == null;
        if (!direction.isRequest || _curTask is not { isLast: true } task) return;
        task.MoveNext();
        _curTask = null;
        maskButton.Object.Active = false;
        (direction.isAlly ? leftBalloon : rightBalloon).HideSpeaker();
        _onCompletedAll?.Invoke(task);
    }

    public void SetHidden()
    {
        rightBalloon.Hide();
        leftBalloon.Hide();
        maskButton.Object.Active = false;
    }

    protected override void OnCreate() => maskButton.Object.Active = false;
}
