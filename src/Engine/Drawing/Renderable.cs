using System.Numerics;

namespace Engine;

/// <summary>
/// What cameras draw: sprites, meshes, lines, particles, skeletons, canvases. Each camera sorts all of them by
/// <see cref="Order"/>, then by distance along its view (far first), then by their place in the tree.
/// Subclasses that override <see cref="OnEnable"/> or <see cref="OnDisable"/> call the base.
/// </summary>
public abstract class Renderable : Component
{
    int order;

    internal int ListPlace { get; set; } = -1;

    /// <summary>The placement while this is being drawn, at hand without a look at the object.</summary>
    internal Placement DrawnPlace { get; set; } = null!;

    /// <summary>-32768 to 32767; higher ones cover lower ones.</summary>
    [Layout]
    public virtual int Order
    {
        get => order;
        set
        {
            order = System.Math.Clamp(value, short.MinValue, short.MaxValue);
            Renderables.Mark();
        }
    }

    /// <summary>Whether a class has an <see cref="OnlyCamera"/>, an <see cref="IsOverlay"/> or an order of its own making.</summary>
    internal virtual bool ChoosesView => false;

    /// <summary>The only camera that draws this; null = every camera that shows the object's layer.</summary>
    public virtual Camera? OnlyCamera => null;

    /// <summary>Drawn above all cameras, in screen pixels, instead of by a camera.</summary>
    public virtual bool IsOverlay => false;

    /// <summary>The point whose distance counts for the order.</summary>
    public Vector3 SortPoint => Placement.Position;

    /// <summary>Adds the pieces in the order in which they cover one another. Called once for each camera that sees this.</summary>
    protected internal abstract void Draw(DrawList list);

    /// <summary>Whether nothing that lies below can be seen.</summary>
    internal virtual bool Covers(View view) => false;

    protected override void OnEnable() => Renderables.Add(this);

    protected override void OnDisable() => Renderables.Remove(this);
}
