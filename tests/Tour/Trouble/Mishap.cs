using Halvo.Server;

namespace Tour.Trouble;

/// <summary>What happens to a call.</summary>
public sealed record Mishap(string Name, Trick Trick, int Value = 0, int Times = 1)
{
    public static readonly Mishap[] All =
    [
        new("refused", Trick.Error, 1101),
        new("unheard-of", Trick.Error, 4711),
        new("session-ended", Trick.Error, 1002),
        new("busy", Trick.Retry),
        new("always-busy", Trick.Retry, Times: 4),
        new("broken", Trick.Status, 500),
        new("maintenance", Trick.Status, 503),
        // Two more attempts are made silently.
        new("closed", Trick.Status, 503),
        new("not-heard", Trick.DropBefore, Times: 4),
        new("answer-lost", Trick.DropAfter, Times: 4),
        new("slow", Trick.Delay, 2500),
        new("killed", Trick.DropAfter, Times: 1000),
        new("disk-full", Trick.Delay),
    ];

    /// <summary>The player taps on while he waits.</summary>
    public bool IsSlow => Value > 1200 && Trick == Trick.Delay;

    /// <summary>From this call on nobody is let in, until he has read why at the title.</summary>
    public bool IsLasting => Name == "closed";

    /// <summary>From before the errand until the player has read all about it. Only on a disk of its own: <c>TMPDIR=/mnt/small</c>.</summary>
    public bool FillsDisk => Name == "disk-full";

    public bool IsDeadly => Name == "killed";
}
