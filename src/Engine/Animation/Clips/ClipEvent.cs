namespace Engine;

/// <summary>At a time, the public method of that name is called on the components of the playing object, with the text if it takes one.</summary>
public sealed record ClipEvent(float Time, string Method, string Argument);
