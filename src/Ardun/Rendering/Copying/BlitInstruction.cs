using Ardun.Collections;
using Engine;

namespace Ardun.Rendering;

/// <summary>A picture that waits to be copied into an atlas.</summary>
sealed class BlitInstruction : IReusable
{
    static BlitInstruction() => ObjectPool<BlitInstruction>.Initialize(() => new BlitInstruction(), 1024);

    public Texture? Texture { get; private set; }

    public Material? Material { get; private set; }

    /// <summary>0 to 1.</summary>
    public Area Source { get; private set; }

    /// <summary>Pixels of the atlas from its lower left corner: they hold also after it has grown.</summary>
    public Area Destination { get; private set; }

    /// <summary>Edges of the picture that keep their size.</summary>
    public Border Border { get; private set; }

    public static BlitInstruction Obtain(Texture texture, Area source, Area destination, Border border, Material? material)
    {
        var made = ObjectPool<BlitInstruction>.Obtain();
        (made.Texture, made.Source, made.Destination, made.Border, made.Material) = (texture, source, destination, border, material);
        return made;
    }

    public void Return() => ObjectPool<BlitInstruction>.Return(this);

    public void Cleanup() => (Texture, Material) = (null, null);

    public void Reset()
    {
    }
}
