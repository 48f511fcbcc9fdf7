using System;
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tells the server what was given: when the player has paused, or at once when asked to. One request at a time.</summary>
/// <param name="findLedger">The account of this visit, if there is one.</param>
/// <param name="request">Sends an amount.</param>
/// <param name="quietSeconds">How long the player must have paused.</param>
/// <param name="onAnswered">The account is up to date again, also after a failure.</param>
/// <param name="onOutdated">The server takes nothing here any more: the player gets his rubies back, and must be told.</param>
public sealed class RubySender(Func<UserRubyData?> findLedger, Func<int, Operation> request, Func<int> quietSeconds, Action onAnswered, Action<ErrorData> onOutdated)
{
    readonly List<Action> _waiting = [];
    float _quiet;

    public bool isSending { get; private set; }

    public void Update(float seconds)
    {
        if (isSending || findLedger() is not { temporaryRuby: > 0 } ledger) return;
        if (ledger.prevTemporaryRuby != ledger.temporaryRuby) (ledger.prevTemporaryRuby, _quiet) = (ledger.temporaryRuby, 0);
        else if ((_quiet += seconds) > quietSeconds()) Send();
    }

    /// <summary>What does not arrive is sent again with the next gifts.</summary>
    public void Send(Action? onComplete = null) => Send(isLast: false, onComplete);

    /// <summary>Before the player leaves. What does not arrive then was never given: the server has taken nothing for it.</summary>
    public void Flush(Action? onComplete = null)
    {
        if (isSending) _waiting.Add(() => Flush(onComplete));
        else Send(isLast: true, onComplete);
    }

    void Send(bool isLast, Action? onComplete)
    {
        if (isSending || findLedger() is not { temporaryRuby: > 0 } ledger)
        {
            onComplete?.Invoke();
            return;
        }
        (isSending, _quiet) = (true, 0);
        (ledger.sendingRuby, ledger.temporaryRuby) = (ledger.temporaryRuby, 0);
        request(ledger.sendingRuby).OnCompleted(sent =>
        {
            // Whatever else fails may succeed the next time.
            var refusal = sent.Success ? null : ErrorData.GetFromException(sent.Exception) is { actionType: Error.ActionType.ApplicationDecide } error ? error : null;
            if (!sent.Success && !isLast && refusal == null) ledger.temporaryRuby += ledger.sendingRuby;
            (ledger.sendingRuby, isSending) = (0, false);
            onAnswered();
            if (refusal != null) onOutdated(refusal);
            onComplete?.Invoke();
            var next = _waiting.ToArray();
            _waiting.Clear();
            foreach (var action in next) action();
        });
    }
}
