using System;

namespace Tour.Trouble;

/// <summary>What somebody leaves the home for, button by button.</summary>
/// <param name="Prepare">Gives him what he needs; called again before every attempt.</param>
public sealed record Errand(string Name, Action<Visitor>? Prepare, params Deed[] Way)
{
    public Halvo.Server.Stage When { get; init; } = Halvo.Server.Stage.Pause;

    /// <summary>The server goes by the game's time: others fight, too.</summary>
    public bool IsTimed { get; init; }
}

/// <summary>A button, or something else that is done as soon as it can be.</summary>
public sealed record Deed(string Name, Func<bool> IsReady, Action<Visitor> Do)
{
    public static implicit operator Deed(string button) => new(button, () => Visitor.IsReady(button), visitor => visitor.Tap(Visitor.Find(button)!));
}
