using Engine;

namespace Halvo;

public sealed partial class HalvoSpineAvatar
{
    /// <summary>From now on the figure can be coloured, masked and faded.</summary>
    public void ApplyMaterial()
    {
        if (source == null || meshRenderer == null) return;
        var material = meshRenderer.SharedMaterial is { } shared ? new Material(shared) : new Material(source.Material);
        material.Shader = Shader.Find("Unlit/AlphaBlend")!;
        source.Material = material;
    }

    public void ApplyColor(Color color) => SetColor("_Color", color);

    /// <summary>Lies over the figure as strongly as its alpha.</summary>
    public void SetBlendNormalColor(Color color) => SetColor("_BlendNormalColor", color);

    /// <summary>Multiplies the figure; white is none.</summary>
    public void SetMaskColor(Color color) => SetColor("_MaskColor", color);

    /// <summary>1 is a plain white shape.</summary>
    public void SetFade(float fade) => SetFloat("_TextureFade", fade);

    /// <summary>Drawn in ink on paper, without colours.</summary>
    public void SetInk(bool isInk) => SetFloat("_Ink", isInk ? 1 : 0);

    /// <summary>At 1 half of him is cut out in dots, and what stands behind him shows.</summary>
    public void SetVeil(float veil) => SetFloat("_Veil", veil);

    public void SetStencil(int stencilId, int stencilComparision, int stencilOperation)
    {
        SetFloat("_Stencil", stencilId);
        SetFloat("_StencilComp", stencilComparision);
        SetFloat("_StencilOp", stencilOperation);
    }

    public void ResetStencil() => SetStencil(0, 8, 0);

    void SetColor(string name, Color color)
    {
        for (var i = 0; i < source?.RenderMaterials.Count; i++) source.RenderMaterials[i].SetColor(name, color);
    }

    void SetFloat(string name, float value)
    {
        for (var i = 0; i < source?.RenderMaterials.Count; i++) source.RenderMaterials[i].SetFloat(name, value);
    }
}
