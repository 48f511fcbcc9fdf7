using Engine;

namespace Halvo;

/// <summary>Flashes over the ready button when the room is full and the player has not pressed it. Once only, until he does.</summary>
public sealed class BattleMatchingReminder : BaseScript, IUiComponent
{
    const float Patience = 5, Interval = 0.5f;

    [Layout] FlashImage flash = null!;

    float _waited;
    bool _isFlashing, _isSpent;

    /// <param name="isDue">Everybody is here, and only the player is not ready.</param>
    /// <param name="canFlash">The button can be pressed.</param>
    public void Step(bool isDue, bool canFlash)
    {
        if (!isDue)
        {
            _isSpent |= _isFlashing;
            return;
        }
        if (_isSpent || (_waited += Time.Delta) < (_isFlashing ? Interval : Patience + Interval)) return;
        (_waited, _isFlashing) = (0, true);
        if (canFlash) flash.Flash();
    }

    public void Rest()
    {
        (_waited, _isFlashing, _isSpent) = (0, false, false);
        flash.Object.Active = false;
    }
}
