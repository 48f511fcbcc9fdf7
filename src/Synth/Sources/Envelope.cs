namespace Synth.Sources;

/// <summary>Rise, fall to a held level, release. Times in seconds.</summary>
public readonly record struct Envelope(double Attack, double Decay, double Sustain, double Release)
{
    /// <summary>How long a note of this length sounds on.</summary>
    public double Total(double held) => held + Release;

    public double At(double time, double held)
    {
        var level = Held(Math.Min(time, held));
        if (time <= held) return level;
        var left = 1 - (time - held) / Release;
        return left <= 0 ? 0 : level * left * left;
    }

    double Held(double time)
    {
        if (time < Attack)
        {
            var x = time / Attack;
            return x * x * (3 - 2 * x);
        }
        return Sustain + (1 - Sustain) * Math.Exp(-(time - Attack) * 4 / Math.Max(Decay, 1e-4));
    }
}
