/*
 * Gives the skeleton figures below its object copied materials with a soft clip shader and keeps
 * those copies informed of the clip area. OnEnable finds the clip above, makes the copies once and
 * registers; registering calls back into UpdateClipParam, so the copies know the area before
 * SetEnable shows them. Later changes of the area arrive through UpdateClipParam, until OnDisable
 * unregisters and takes the copies off.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Draws the figures of an object with the edges of the <see cref="SoftClip"/> above.</summary>
public sealed class SoftClipSkinnedMeshTarget : Component, ISoftClipTarget
{
    const string _shaderName = "VevizIrere/Unlit/Transparent Soft Clip";

    /// <summary>Each figure with copies of its materials, which it shows while it is clipped.</summary>
    readonly Dictionary<SkeletonAnimation, Material[]> figures = [];

    SoftClip? parentClip;
    Vector4 range;
    Vector2 args;

    public void UpdateClipParam(Vector4 clipRange, Vector2 clipArgs)
    {
        (range, args) = (clipRange, clipArgs);
        foreach (var material in figures.Values.SelectMany(static materials => materials)) Tell(material);
    }

    public void SetEnable(bool isEnable)
    {
        // Figures may be destroyed while they are still keys here, so each is tested before it is
        // touched.
        foreach (var (figure, materials) in figures)
            if (!figure.IsGone()) figure.Materials = isEnable ? materials : [];
    }

    protected override void OnEnable()
    {
        parentClip = Object.GetAbove<SoftClip>()
            ?? throw new InvalidOperationException("Cannot add component without SoftClip component attached at one of its parents.");
        // Filled only while empty: enabling again reuses the copies instead of cloning clones.
        if (figures.Count == 0)
            foreach (var figure in Object.GetAllBelow<SkeletonAnimation>()) figures[figure] = [.. figure.Materials.OfType<Material>().Select(Clipped)];
        parentClip.RegisterClipTarget(this);
        SetEnable(parentClip.IsActiveAndEnabled);
    }

    protected override void OnDisable()
    {
        parentClip?.UnregisterClipTarget(this);
        SetEnable(false);
    }

    protected override void OnDestroy()
    {
        // The copies were created here and belong to this component; the source materials are left
        // alone.
        foreach (var material in figures.Values.SelectMany(static materials => materials)) material.Destroy();
    }

    static Material Clipped(Material source) => new(source) { Shader = Shader.Find(_shaderName)! };

    void Tell(Material material)
    {
        material.SetVector("_ClipRange", range);
        material.SetVector("_ClipArgs", new Vector4(args, 0, 0));
    }
}
