using System;
using System.Globalization;

namespace Tour;

/// <summary>
/// One stop of the tour: a short script of input that ends on a screen, whose picture is saved.
/// Write one class a stop; it is found by itself. "shop" runs the stop "shop" and all that begin with "shop-".
/// </summary>
public abstract class Stop
{
    public abstract string Name { get; }

    /// <summary>Part of the short tour that belongs to the tests.</summary>
    public virtual bool Short => false;

    /// <summary>Whether the program is started for developers.</summary>
    public virtual bool IsDeveloper => true;

    /// <summary>A Tuesday during a festival: no day of the year lets a stop fail.</summary>
    protected static readonly DateTime Noon = new(2026, 10, 6, 12, 0, 0);

    /// <summary>The game's time when the program starts. Who needs a certain one says so here; null for that of the computer.</summary>
    public virtual DateTime? StartsAt => Asked;

    /// <summary>TOUR_TIME="2027-01-03 19:10", or TOUR_TIME=now.</summary>
    static DateTime? Asked { get; } = Environment.GetEnvironmentVariable("TOUR_TIME") switch
    {
        null or "" => Noon,
        "now" => null,
        var time => DateTime.Parse(time, CultureInfo.InvariantCulture),
    };

    /// <summary>What lies in the data folder before the program starts.</summary>
    public virtual void Prepare(string dataFolder) { }

    public abstract void Run(Visitor visitor);
}
