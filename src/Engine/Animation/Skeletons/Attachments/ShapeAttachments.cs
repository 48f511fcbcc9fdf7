using System.Numerics;

namespace Engine;

/// <summary>An outline that is never drawn.</summary>
public sealed class BoxAttachment(string name) : Attachment(name)
{
    public Vector2[] Points { get; init; } = [];

    public override Attachment Clone() => new BoxAttachment(Name) { Points = Points };
}

/// <summary>A line that is never drawn.</summary>
public sealed class PathAttachment(string name) : Attachment(name)
{
    public Vector2[] Points { get; init; } = [];

    public override Attachment Clone() => new PathAttachment(Name) { Points = Points };
}
