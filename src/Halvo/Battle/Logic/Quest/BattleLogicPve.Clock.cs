/*
 * Keeps the seconds of the running order in one field, and ends an order by setting that field to
 * orderLimitTimeInSeconds. BeginOrderTimer starts the clock, UpdatePerFrame advances it, and
 * EndOrder or automatic play moves it to the limit. A negative value means that the clock stands
 * still.
 */
namespace Halvo.BattleCore;

/// <summary>The clock of the running order, and automatic play, which ends an order as soon as it can.</summary>
public sealed partial class BattleLogicPve
{
    /// <summary>The player has ended his order, but what he chose before is still on its way.</summary>
    bool _endsWhenAnswered;

    public override float secondsSinceOrderStart => _secondsSinceOrderStart;

    public override float secondsUntilOrderEnd => _secondsSinceOrderStart < 0 ? float.MaxValue : orderLimitTimeInSeconds - _secondsSinceOrderStart;

    public override AutoPlayState autoPlayState =>
        _secondsSinceAutoPlayEnabled < 0 ? AutoPlayState.Disabled : _secondsSinceAutoPlayEnabled < AutoPlayDelay ? AutoPlayState.Enabling : AutoPlayState.Enabled;

    /// <summary>
    /// Swaps in the resume time and leaves 0 behind: a battle entered again at 12 s goes on at 12,
    /// and the orders after it start at 0.
    /// </summary>
    public void BeginOrderTimer()
    {
        (_secondsSinceOrderStart, _secondsSinceOrderStartOnResume) = (_secondsSinceOrderStartOnResume, 0);
        _endsWhenAnswered = false;
        // In the enemies' order the wish for a burst stays pending, for the player's next order.
        if (!_pendingBurstRequest || !IsMyOrder()) return;
        _pendingBurstRequest = false;
        RequestBurstInternal();
    }

    public override void UpdatePerFrame(float deltaTime)
    {
        base.UpdatePerFrame(deltaTime);
        if (!_paused && !isSettled && !BattleTutorialManager.IsTimerLocked) _secondsSinceOrderStart += deltaTime;
        if (_endsWhenAnswered && !isAwaitingAnswer) (_secondsSinceOrderStart, _endsWhenAnswered) = (orderLimitTimeInSeconds, false);
        if (_secondsSinceAutoPlayEnabled < 0) return;
        _secondsSinceAutoPlayEnabled += deltaTime;
        // Once the order is at its limit there is nothing left to cut short. Otherwise, at 5.2 s
        // of 20, the 5.2 is kept for CoRequestAutoAction and the clock jumps to 20.
        if (_secondsSinceAutoPlayEnabled < AutoPlayDelay || _secondsSinceOrderStart >= orderLimitTimeInSeconds) return;
        (_autoActionsElapsedTime, _secondsSinceOrderStart) = (_secondsSinceOrderStart, orderLimitTimeInSeconds);
    }

    public override void EndOrder()
    {
        hasWished = true;
        if (isAwaitingAnswer) _endsWhenAnswered = true;
        else _secondsSinceOrderStart = orderLimitTimeInSeconds;
    }

    public override void TrySetPause(bool paused) => _paused = paused;

    public override bool IsPaused() => _paused;

    /// <summary>Switching on what is on switches it off.</summary>
    public override void SetAutoPlayEnabled(bool enable)
    {
        _secondsSinceAutoPlayEnabled = enable && _secondsSinceAutoPlayEnabled < 0 ? 0 : NOT_RUNNING;
        _previousAutoPlayEnabled = enable;
    }
}
