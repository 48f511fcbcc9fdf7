/*
 * Runs an endless routine that flashes the target after each interval; Init may start it and
 * Format stops it.
 */
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Lets a picture flash again and again while its object can be seen.</summary>
public sealed class FlashBlinker : BaseScript
{
    [Layout] FlashImage? target = null;
    [Layout] float blinkInterval = 1;
    [Layout] bool isPlayOnActive = true;

    Routine? blinking;

    public void StartBlink()
    {
        // Ends the former loop, so that repeated calls don't leave several running side by side.
        blinking?.Stop();
        blinking = StartRoutine(Blink());
    }

    protected override void Init()
    {
        base.Init();
        if (isPlayOnActive) StartBlink();
    }

    protected override void Format()
    {
        blinking?.Stop();
        base.Format();
    }

    IEnumerator Blink()
    {
        // Read once per start: a changed blinkInterval counts from the next StartBlink.
        var interval = new WaitSeconds(blinkInterval);
        while (true)
        {
            yield return interval;
            target.OrNull()?.Flash();
        }
    }
}
