namespace Engine;

/// <summary>What sprites, meshes, lines and particles have in common: they stand in the world and have a material.</summary>
public abstract class WorldRenderer : Renderable
{
    Material? material;
    bool isOwn;

    /// <summary>The material that others may use as well: its changes show on all of them. Null is the default one.</summary>
    [Layout("material")]
    public Material? SharedMaterial
    {
        get => material.OrNull();
        set => (material, isOwn) = (value, false);
    }

    /// <summary>A copy for this renderer alone, made at the first access.</summary>
    public Material Material
    {
        get
        {
            if (isOwn && !material.IsGone()) return material!;
            isOwn = true;
            return material = SharedMaterial is { } shared ? new Material(shared) : new Material("Sprites/Default");
        }
        set => SharedMaterial = value;
    }

    /// <summary>What the renderer covers, in the world.</summary>
    public abstract Box Bounds { get; }
}
