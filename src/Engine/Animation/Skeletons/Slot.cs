using System.Numerics;

namespace Engine;

/// <summary>What hangs on a slot of a living figure just now.</summary>
public sealed class Slot
{
    internal Slot(SlotData data, Bone bone) => (Data, Bone, Color) = (data, bone, data.Color);

    public SlotData Data { get; }

    public Bone Bone { get; }

    public Color Color { get; set; }

    public Attachment? Attachment { get; set; }

    /// <summary>The name under which the attachment was looked up.</summary>
    internal string? Shown { get; set; }

    /// <summary>By how much the corners of the mesh are moved; its length is 0 when they are not.</summary>
    internal Vector2[] Deform { get; set; } = [];

    internal int DeformCount { get; set; }
}
