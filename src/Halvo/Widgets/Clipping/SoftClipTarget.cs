/*
 * Swaps the material of the graphic on its own object for a soft clip copy while the clip above is
 * active, and puts the old one back when disabled. The clip pushes its area in through
 * UpdateClipParam, first during registration and then on each change.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Draws the graphic beside it with the edges of the <see cref="SoftClip"/> above.</summary>
public sealed class SoftClipTarget : Component, ISoftClipTarget
{
    const string _shaderName = "VevizIrere/UI/Default Soft Clip";

    SoftClip? parentClip;
    Graphic? graphic;
    Material? backupMaterial;
    Material? softclipMaterial;

    public void UpdateClipParam(Vector4 clipRange, Vector2 clipArgs)
    {
        softclipMaterial?.SetVector("_ClipRange", clipRange);
        softclipMaterial?.SetVector("_ClipArgs", new Vector4(clipArgs, 0, 0));
    }

    public void SetEnable(bool isEnable)
    {
        if (graphic != null) graphic.Material = isEnable ? softclipMaterial : backupMaterial;
    }

    protected override void OnEnable()
    {
        parentClip = Object.GetAbove<SoftClip>()
            ?? throw new InvalidOperationException("Cannot add component without SoftClip component attached at one of its parents.");
        // Runs once, while the graphic still has its own material. Reading backupMaterial after
        // SetEnable had put the copy in would make the copy the one that is restored.
        if (softclipMaterial == null)
        {
            graphic = Get<Graphic>();
            backupMaterial = graphic?.Material;
            softclipMaterial = new Material(backupMaterial ?? Graphic.DefaultMaterial) { Shader = Shader.Find(_shaderName)! };
        }
        parentClip.RegisterClipTarget(this);
        SetEnable(parentClip.IsActiveAndEnabled);
    }

    protected override void OnDisable()
    {
        parentClip?.UnregisterClipTarget(this);
        SetEnable(false);
    }

    protected override void OnDestroy() => softclipMaterial?.Destroy();
}
