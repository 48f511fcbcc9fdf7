using System.Collections.Generic;

namespace Engine;

/// <summary>Bones, slots, skins and motions: what all figures of a kind share.</summary>
public sealed class SkeletonData : EngineObject
{
    public SkeletonData(string name, IReadOnlyList<BoneData> bones, IReadOnlyList<SlotData> slots, IReadOnlyList<Skin> skins, IReadOnlyList<SkeletonMotion> motions)
    {
        Name = name;
        (Bones, Slots, Skins, Motions) = (bones, slots, skins, motions);
    }

    /// <summary>Parents before their children.</summary>
    public IReadOnlyList<BoneData> Bones { get; }

    /// <summary>In drawing order, the lowest first.</summary>
    public IReadOnlyList<SlotData> Slots { get; }

    public IReadOnlyList<Skin> Skins { get; }

    /// <summary>The first one. What another skin lacks is taken from it.</summary>
    public Skin? DefaultSkin => Skins.Count > 0 ? Skins[0] : null;

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<SkeletonMotion> Motions { get; }

    public SkeletonMotion? FindMotion(string name)
    {
        foreach (var motion in Motions)
            if (motion.Name == name) return motion;
        return null;
    }

    public Skin? FindSkin(string name)
    {
        foreach (var skin in Skins)
            if (skin.Name == name) return skin;
        return null;
    }
}
