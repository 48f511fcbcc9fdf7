using System.Numerics;

namespace Engine;

/// <summary>
/// Something drawn in a rectangle of a canvas. Subclasses override <see cref="BuildMesh"/>, which runs in the layout phase
/// after a mark or a new size of the rectangle.
/// </summary>
public abstract partial class Graphic : Component, IUiComponent
{
    static Material? defaultMaterial;

    Color color = Color.White;
    Color rendererColor = Color.White;
    Material? material;

    /// <summary>What graphics without a material are drawn with.</summary>
    public static Material DefaultMaterial => defaultMaterial ??= new Material("UI/Default") { HideFlags = HideFlags.NotUnloaded };

    [Layout]
    public virtual Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            MarkVertices();
        }
    }

    /// <summary>Multiplies the colour without a rebuild. Tints of groups write only this.</summary>
    public Color RendererColor
    {
        get => rendererColor;
        set => rendererColor = value;
    }

    /// <summary>The default one if none is set or it has gone; null goes back to it.</summary>
    [Layout]
    public virtual Material? Material
    {
        get => material.OrNull() ?? DefaultMaterial;
        set
        {
            if (value == defaultMaterial) value = null;
            if (material == value) return;
            material = value;
            MarkMaterial();
        }
    }

    /// <summary>Catches touches over its whole rectangle, transparent or not.</summary>
    [Layout]
    public bool Touchable { get; set; } = true;

    /// <summary>
    /// While it fills the screen and nothing shines through, what lies below is not drawn, and its pictures may leave. For what stays until another
    /// screen comes: they would have to be read again.
    /// </summary>
    [Layout]
    public bool IsBackdrop { get; set; }

    /// <summary>The picture that the mesh shows; null = plain white.</summary>
    public virtual Texture? MainTexture => null;

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>The shape has changed.</summary>
    public virtual void MarkVertices()
    {
        if (verticesMarked) return;
        verticesMarked = true;
        CanvasBlock.Disturb(Object);
    }

    /// <summary>The material or the texture has changed.</summary>
    public virtual void MarkMaterial() => materialMarked = true;

    /// <summary>The size that this graphic prefers has changed.</summary>
    public virtual void MarkLayout()
    {
        if (Object != null) Layout.Mark(Rect);
    }

    public void MarkAll()
    {
        MarkLayout();
        MarkMaterial();
        MarkVertices();
    }

    /// <summary>Fills the empty mesh, in the coordinates of the rectangle.</summary>
    protected virtual void BuildMesh(MeshBuilder mesh) => mesh.AddQuad(Rect.Area, new Area(0, 0, 1, 1), Color);

    /// <summary>Asks the hit filters, of which this graphic may be one.</summary>
    internal bool Accepts(Vector2 point, Camera? camera)
    {
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is IHitFilter filter and Component { Enabled: true } && !filter.Accepts(point, camera)) return false;
        return true;
    }

    protected override void OnEnable()
    {
        Engine.Canvas.MarkStructure(Object);
        // What lies on a canvas that is switched off was read with its screen, or is not wanted yet.
        if (MainTexture is { IsAway: true } texture && Canvas is not { Enabled: false }) texture.ReadAhead();
    }

    protected override void OnDisable() => Engine.Canvas.MarkStructure(Object);
}
