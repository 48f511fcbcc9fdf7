using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>What one program wants of a battle that several fight together. The first one decides what holds for all.</summary>
public sealed record MeetingWish
{
    public bool IsArena { get; init; }

    /// <summary>0 to 2 fight against 3 to 5. Who finds his place taken gets the next one; who has no wish, one on the weaker side.</summary>
    public int? Place { get; init; }

    /// <summary>How long others are waited for after the last one has come.</summary>
    public double Seconds { get; init; }

    /// <summary>It does not begin with fewer.</summary>
    public int Players { get; init; } = 1;

    /// <summary>Whether places 0 to 2 begin; null leaves it to chance.</summary>
    public bool? IsLeftFirst { get; init; }

    public Loan Loan { get; init; } = new();

    /// <summary>By place: the kind of character that leads a computer player.</summary>
    public IReadOnlyDictionary<int, int> Computers { get; init; } = new Dictionary<int, int>();
}
