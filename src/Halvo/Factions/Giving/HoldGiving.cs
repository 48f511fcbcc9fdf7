namespace Halvo;

/// <summary>When a button that is held gives, and how much: the longer, the faster.</summary>
public sealed class HoldGiving
{
    const float FirstPause = 0.3f;

    static readonly (float After, int Amount, float Pause)[] steps =
        [(20, 8, 0.033f), (15, 4, 0.033f), (10, 2, 0.033f), (5, 1, 0.033f), (3, 1, 0.05f), (2, 1, 0.1f), (1, 1, 0.2f), (-1, 1, FirstPause)];

    bool _wasPressed;
    float _held;
    float _pause;
    int _amount = 1;

    /// <returns>What is given in this frame.</returns>
    public int Update(bool isPressed, float seconds)
    {
        var begins = isPressed && !_wasPressed;
        _wasPressed = isPressed;
        if (!isPressed || begins)
        {
            (_held, _pause, _amount) = (0, FirstPause, 1);
            return begins ? 1 : 0;
        }
        _held += seconds;
        _pause -= seconds;
        if (_pause > 0) return 0;
        var given = _amount;
        foreach (var (after, amount, pause) in steps)
        {
            if (_held <= after) continue;
            (_amount, _pause) = (amount, pause);
            break;
        }
        return given;
    }
}
