using System;
using Engine;

namespace Halvo;

/// <summary>The dimming behind popups. Effects fade it to the 0.4 that every shade gets; here that stands for the full dimming of this game.</summary>
public sealed class PopupShade : Image
{
    /// <summary>What is drawn for each part of the alpha.</summary>
    [Layout] float strength = 1.8f;

    /// <summary>A pattern that fades along.</summary>
    [Layout] Graphic? pattern = null;

    public override Color Color
    {
        get => base.Color;
        set
        {
            base.Color = value;
            if (pattern != null) pattern.Color = pattern.Color.WithAlpha(value.A);
        }
    }

    protected override void BuildMesh(MeshBuilder mesh) =>
        mesh.AddQuad(Rect.Area, new Area(0, 0, 1, 1), Color.WithAlpha(MathF.Min(1, Color.A * strength)));
}
