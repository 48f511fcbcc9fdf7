using System;

namespace Halvo.Server;

public sealed record ServerOptions
{
    /// <summary>Holds the saved game and the settings file with the secrets.</summary>
    public required string DataFolder { get; init; }

    /// <summary>What the content build made; without it no documents are served.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>0 lets the system choose.</summary>
    public int Port { get; init; }

    /// <summary>New accounts begin after the tutorial, with everything unlocked.</summary>
    public bool OpenStart { get; init; } = true;

    /// <summary>The wall-clock time at which a new saved game begins, in UTC+9; it goes on from there. Null: that of the computer.</summary>
    public DateTime? Begin { get; init; }

    /// <summary>Opens the developer switches to holders of the developer token.</summary>
    public bool Developer { get; init; }

    /// <summary>Makes every draw and every computer player repeatable.</summary>
    public int? Seed { get; init; }

    public Action<string> Log { get; init; } = Console.Error.WriteLine;
}
