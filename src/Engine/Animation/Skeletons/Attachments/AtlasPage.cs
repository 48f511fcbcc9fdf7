namespace Engine;

/// <summary>One picture with many parts, and the material that shows it. Both may be exchanged while figures are shown.</summary>
public sealed class AtlasPage(Material material)
{
    public string Name { get; set; } = material.Name;

    /// <summary>Its main texture is the picture.</summary>
    public Material Material { get; set; } = material;
}
