namespace Engine;

/// <summary>What a <see cref="TweenPlayer"/> moves.</summary>
public enum TweenKind
{
    /// <summary>The anchored position of a rectangle, the local position of other places.</summary>
    Move,
    MoveBy,
    Scale,
    Size,

    /// <summary>The angle about the view axis in degrees, the shortest way.</summary>
    Turn,

    /// <summary>Degrees on top of the present angle, full turns included.</summary>
    TurnBy,

    /// <summary>The alpha of a group, or of a graphic or sprite where there is no group.</summary>
    Fade,
    Color,
    Fill,
}
