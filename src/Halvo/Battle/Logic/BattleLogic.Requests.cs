using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>
/// The player's wishes on their way to the server, one after the other. The controls have shown the outcome already: they are told
/// whether it stands.
/// </summary>
public abstract partial class BattleLogic
{
    const double StallSeconds = 3;

    /// <param name="target">Whom the skill is meant for, wherever he will stand when its turn comes.</param>
    protected readonly record struct ActionRequest(SkillData? skill, int x, int y, bool failed, long? target = null);

    readonly UserCoroutine _actionRequestCoroutine;
    readonly Queue<ActionRequest> _actionRequestQueue = [];

    /// <summary>Cells to which people have gone or been thrown in this order; that may not have been seen yet.</summary>
    readonly Dictionary<long, IntVector2> _carriedTo = [];
    int _initialPositionRequestX = BattleUtil.UnsetCell, _initialPositionRequestY = BattleUtil.UnsetCell;
    bool _initialPositionRequested, _isRequesting;

    /// <summary>The last call that others must not overtake.</summary>
    protected Operation? _currentOperation;

    /// <summary>The player has asked for something in this order, if only for its end.</summary>
    public bool hasWished { get; protected set; }

    /// <summary>The wish that is being taken back was refused because the order's time had run out.</summary>
    public bool wasTooLate { get; private set; }

    /// <summary>A wish of the player is on its way.</summary>
    public bool isAwaitingAnswer => _isRequesting || _actionRequestQueue.Count > 0 || _currentOperation is { IsCompleted: false };

    /// <returns>False when it is known to fail.</returns>
    public bool RequestMove(int x, int y)
    {
        hasWished = true;
        var failed = isSettled || !IsInMyOrderTime();
        if (myCharacter!.GetMoveGaugeRatio(secondsSinceOrderStart) < 1)
        {
            isFatalError = true;
            failed = true;
        }
        _actionRequestQueue.Enqueue(new ActionRequest(null, x, y, failed));
        return !failed;
    }

    public void RequestSkill(SkillData? skill, int x, int y)
    {
        if (skill == null)
        {
            isFatalError = true;
            return;
        }
        hasWished = true;
        var isHeld = myCharacter!.FindBattleCharacterSkillData(skill.id) != null;
        isFatalError |= !isHeld;
        var target = skill.isSelfTargeting || skill.ContainsEffect(Skill.EffectType.Move) ? null : FindCharacterByPosition(x, y);
        _actionRequestQueue.Enqueue(new ActionRequest(skill, x, y, !isHeld || !IsInMyOrderTime() || isSettled, target?.id));
    }

    /// <summary>Only the last one before it is sent counts.</summary>
    public void RequestInitialPositionChange(int x, int y) => (_initialPositionRequestX, _initialPositionRequestY, _initialPositionRequested) = (x, y, true);

    protected abstract IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y);

    protected abstract IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY);

    protected virtual IEnumerator CoRequestInitialPositionChange(int x, int y) => throw new NotImplementedException();

    protected static IEnumerator CoWait(Operation? operation)
    {
        while (operation is { IsCompleted: false }) yield return null;
    }

    public IEnumerator CoWaitRequest() => CoWait(_currentOperation);

    /// <summary>Until every wish has been sent, and the last answer has not only come but also been taken in: it may have decided the battle.</summary>
    public IEnumerator CoWaitAnswers()
    {
        while (isAwaitingAnswer) yield return null;
    }

    protected void DiscardAllActionRequests()
    {
        while (_actionRequestQueue.TryDequeue(out var request)) Reject(request);
    }

    IEnumerator CoRequestActions()
    {
        while (true)
        {
            if (_initialPositionRequested)
            {
                _initialPositionRequested = false;
                yield return CoRequestInitialPositionChange(_initialPositionRequestX, _initialPositionRequestY);
            }
            if (!_actionRequestQueue.TryDequeue(out var request))
            {
                yield return null;
                continue;
            }
            var ret = new RetVal();
            if (request.failed) ret.Fail();
            else
            {
                _isRequesting = true;
                yield return CoRequest(ret, request);
                _isRequesting = false;
            }
            if (_callbacks == null) continue;
            if (ret.failed)
            {
                wasTooLate = !IsInMyOrderTime();
                // Somebody was quicker, or the player's own last blow was enough: that has to be seen first, to its end.
                var isBehind = _callbacks.watchDeeds?.Invoke();
                while (IsInOrderTime() && isBehind?.Invoke() == true) yield return null;
                Reject(request);
                if (IsStep(request) || _actionRequestQueue.Any(IsStep)) DiscardAllActionRequests();
            }
            else if (request.skill != null) _callbacks.onSkillAccept!(request.skill);
            else _callbacks.onMoveAccept!();
        }
    }

    /// <summary>Sends one and reports when the server takes long.</summary>
    IEnumerator CoRequest(RetVal ret, ActionRequest request)
    {
        var held = request.skill == null ? null : myCharacter!.FindBattleCharacterSkillData(request.skill.id);
        // The hand may have changed while the card waited for its turn.
        if (request.skill != null && held == null)
        {
            ret.Fail();
            yield break;
        }
        var startedAt = Time.Real;
        var aim = request.target is { } target && _carriedTo.TryGetValue(target, out var cell) ? cell : new IntVector2(request.x, request.y);
        var sending = new UserCoroutine(held == null ? CoRequestMoveInternal(ret, request.x, request.y) : CoRequestSkillInternal(ret, held, aim.x, aim.y));
        while (sending.MoveNext())
        {
            if (Time.Real - startedAt >= StallSeconds)
            {
                _callbacks?.onMyActionApiStack?.Invoke();
                startedAt = double.MaxValue;
            }
            yield return null;
        }
        _callbacks?.onMyActionApiStackResolved?.Invoke();
        if (!ret.failed) ret.Succeed();
    }

    /// <summary>What follows was chosen from where it would have led.</summary>
    static bool IsStep(ActionRequest request) => request.skill == null || request.skill.ContainsEffect(Skill.EffectType.Move) || request.skill.ContainsEffect(Skill.EffectType.SwapPosition);

    void Reject(ActionRequest request)
    {
        if (request.skill != null) _callbacks?.onSkillReject!(request.skill, _myPositionInServer);
        else _callbacks?.onMoveReject!(_myPositionInServer);
    }
}
