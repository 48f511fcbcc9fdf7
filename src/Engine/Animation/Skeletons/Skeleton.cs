using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>One living figure: the pose of its bones and what hangs on them.</summary>
public sealed class Skeleton
{
    readonly Bone[] bones;
    readonly Slot[] slots;
    readonly byte[] order;
    Skin? skin;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        bones = new Bone[data.Bones.Count];
        for (var i = 0; i < bones.Length; i++) bones[i] = new Bone(data.Bones[i], data.Bones[i].Parent is { } parent ? bones[parent.Index] : null);
        slots = new Slot[data.Slots.Count];
        for (var i = 0; i < slots.Length; i++) slots[i] = new Slot(data.Slots[i], bones[data.Slots[i].Bone.Index]);
        order = new byte[slots.Length];
        SetToSetupPose();
        UpdateWorld();
    }

    public SkeletonData Data { get; }

    public IReadOnlyList<Bone> Bones => bones;

    public IReadOnlyList<Slot> Slots => slots;

    /// <summary>Multiplies every part.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The skin asked first; the default one answers for what it lacks. What hangs there follows at once.</summary>
    public Skin? Skin
    {
        get => skin;
        set
        {
            skin = value;
            foreach (var slot in slots) Show(slot, slot.Shown);
        }
    }

    /// <summary>Slot numbers, the lowest drawn first.</summary>
    internal ReadOnlySpan<byte> Order => order;

    public Bone? FindBone(string name) => Array.Find(bones, bone => bone.Data.Name == name);

    public Slot? FindSlot(string name) => Array.Find(slots, slot => slot.Data.Name == name);

    /// <summary>Bones, slots and order as the skeleton was made.</summary>
    public void SetToSetupPose()
    {
        foreach (var bone in bones) bone.SetToSetupPose();
        SetSlotsToSetupPose();
    }

    public void SetSlotsToSetupPose()
    {
        SetOrder(null);
        foreach (var slot in slots)
        {
            slot.Color = slot.Data.Color;
            slot.DeformCount = 0;
            Show(slot, slot.Data.Attachment);
        }
    }

    /// <summary>Computes where the bones stand.</summary>
    public void UpdateWorld()
    {
        foreach (var bone in bones) bone.UpdateWorld();
    }

    internal Slot SlotAt(int index) => slots[index];

    internal Bone BoneAt(int index) => bones[index];

    internal void Show(Slot slot, string? name)
    {
        slot.Shown = name;
        slot.Attachment = name == null ? null : skin?.Get(slot.Data.Index, name) ?? Data.DefaultSkin?.Get(slot.Data.Index, name);
    }

    internal void SetOrder(byte[]? wanted)
    {
        if (wanted != null) wanted.CopyTo(order, 0);
        else
            for (var i = 0; i < order.Length; i++) order[i] = (byte)i;
    }

    /// <summary>The corners of a mesh in the coordinates of the skeleton.</summary>
    internal void Compute(Slot slot, MeshAttachment mesh, Span<Vector2> into)
    {
        var deform = slot.DeformCount == mesh.Points.Length ? slot.Deform.AsSpan(0, slot.DeformCount) : default;
        if (mesh.Weights == null)
        {
            ref readonly var place = ref slot.Bone.ToSkeleton;
            for (var i = 0; i < into.Length; i++) into[i] = Vector2.Transform(deform.IsEmpty ? mesh.Points[i] : mesh.Points[i] + deform[i], place);
            return;
        }
        var next = 0;
        for (var i = 0; i < into.Length; i++)
        {
            var sum = Vector2.Zero;
            for (var end = next + mesh.WeightCounts![i]; next < end; next++)
            {
                ref readonly var weight = ref mesh.Weights[next];
                var bone = bones[weight.Bone];
                sum += Vector2.Transform(weight.Position, bone.ToSkeleton) * weight.Share;
                if (!deform.IsEmpty) sum += Turn(deform[i], bone) * weight.Share;
            }
            into[i] = sum;
        }
    }

    /// <summary>A way that was measured on the figure as it was made, as the bone carries it now.</summary>
    static Vector2 Turn(Vector2 way, Bone bone)
    {
        Matrix3x2.Invert(bone.Data.ToSkeleton, out var back);
        return Vector2.TransformNormal(Vector2.TransformNormal(way, back), bone.ToSkeleton);
    }
}
