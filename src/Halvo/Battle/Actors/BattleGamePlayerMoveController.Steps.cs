using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleGamePlayerMoveController
{
    /// <summary>No motion of a leap is longer: whoever lacks one keeps nobody waiting.</summary>
    const float LongestMotion = 2;

    IEnumerator CoUpdate()
    {
        while (true)
        {
            if (_requests.TryDequeue(out var request))
            {
                if (request.type == Type.Immediate)
                {
                    Place(request, request.to);
                    _immediateCount--;
                }
                else yield return request.type == Type.Run ? CoRun(request) : CoLeap(request);
            }
            if (_requests.Count == 0) _busy = false;
            yield return null;
        }
    }

    /// <summary>At an even pace. When somebody is to be put elsewhere meanwhile, he stops where he is.</summary>
    IEnumerator CoRun(Request request)
    {
        var (from, to, duration) = (_avatarController.Placement.LocalPosition, request.to, request.duration);
        if (duration < 0) duration = Vector3.Distance(from, to) / RunSpeed;
        if (!IsVoid(request))
        {
            if (!request.keepDirection) _avatarController.LookAt(to);
            _avatarController.PlayWalkAnimation();
        }
        if (duration == 0) Place(request, to);
        else
        {
            var hasArrived = false;
            for (var time = 0f; !hasArrived && _immediateCount == 0 && !IsVoid(request); time += Time.Delta)
            {
                hasArrived = time > duration;
                Place(request, Vector3.Lerp(from, to, MathF.Min(time / duration, 1)));
                yield return null;
            }
        }
        if (!IsVoid(request)) _avatarController.PlayIdleAnimation(true);
        request.onMoveDidFinish?.Invoke();
    }

    /// <summary>Takes off, is there, and lands: nothing is seen of the way between.</summary>
    IEnumerator CoLeap(Request request)
    {
        var pose = request.type == Type.Jump ? BattleGamePlayerMovePose.Jump : BattleGamePlayerMovePose.Rapid;
        if (request.direction != MoveDirection.Vertical && !IsVoid(request)) _avatarController.LookAt(request.to);
        if (IsSeen(request)) yield return CoWaitMotion(request, ended => _avatarController.PlayMoveAnimation(pose, ended));
        request.onMoveWillStart?.Invoke(request.to);
        var landing = IsSeen(request) ? CoWaitMotion(request, ended => _avatarController.StopMoveAnimation(pose, ended)) : null;
        // It begins now, before the figure is there.
        var isLanding = landing?.MoveNext() == true;
        Place(request, request.to);
        request.onMoveWillFinish?.Invoke();
        if (isLanding)
        {
            yield return null;
            yield return landing;
        }
        request.onMoveDidFinish?.Invoke();
    }

    IEnumerator CoWaitMotion(Request request, Action<HalvoSpineAvatar.OnAnimationCompletedDelegate> play)
    {
        var hasEnded = false;
        play(() => hasEnded = true);
        for (var time = 0f; !hasEnded && !IsVoid(request) && time < LongestMotion;)
        {
            // A figure that stands still with the battle takes its time.
            if (_avatarController.avatar.OrNull()?.skeletonAnimation.OrNull() is not { } figure) yield break;
            yield return null;
            time += Time.Delta * figure.TimeScale;
        }
    }

    /// <summary>Its steps can be left out when somebody is to be put elsewhere anyway.</summary>
    bool IsSeen(Request request) => _immediateCount == 0 && !IsVoid(request);

    /// <summary>Somebody else has taken the figure since, or it has fallen: it stays where it was put.</summary>
    bool IsVoid(Request request) => request.generation != _generation || _player.isKnockedOutInView;

    void Place(Request request, Vector3 position)
    {
        if (!IsVoid(request)) SetPosition(position);
    }
}
