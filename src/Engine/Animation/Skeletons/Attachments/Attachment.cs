namespace Engine;

/// <summary>Something that hangs on a slot.</summary>
public abstract class Attachment(string name)
{
    public string Name { get; } = name;

    /// <summary>A copy that can be given pictures of its own.</summary>
    public abstract Attachment Clone();
}
