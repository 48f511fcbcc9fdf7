namespace Engine;

/// <summary>A named moment of a motion, in seconds from its start. May be made by code as well.</summary>
public sealed record SkeletonEvent(string Name, float Time, float Number = 0, string Text = "");
