using System;
using Engine;

namespace Halvo;

/// <summary>A number that runs from one value to another in a timeline of its owner.</summary>
public abstract class CountupNumber : BaseScript
{
    Sequence? _playSequence;
    float _part;
    long _start;

    /// <summary>What is seen now.</summary>
    public long currentValue
    {
        get;
        set
        {
            field = value;
            Draw(value);
        }
    }

    /// <summary>Where the next run ends.</summary>
    public long afterValue { get; set; }

    public void SetScore(long afterValue) => SetScore(0, afterValue);

    public void SetScore(long beforeValue, long afterValue) => (currentValue, this.afterValue) = (beforeValue, afterValue);

    public Sequence Countup(double duration)
    {
        var counting = this.TweenTo(static number => number._part, static (number, part) => number.Run(part), 1f, duration)
            .OnBegin(() => (_start, _part) = (currentValue, 0));
        return _playSequence = new Sequence().Append(counting);
    }

    /// <summary>The target is there at once, whatever runs.</summary>
    public void CountupComplete()
    {
        _playSequence?.Kill();
        _playSequence = null;
        currentValue = afterValue;
    }

    protected abstract void Draw(long value);

    void Run(float part)
    {
        _part = part;
        currentValue = part >= 1 ? afterValue : _start + (long)Math.Round((afterValue - _start) * (double)part);
    }
}
