/*
 * Draws the figure of a SkeletonAnimation and reports its bounds and materials. Draw walks the
 * slots in drawing order, picks a material for the atlas page of each part, brings its corners
 * into skeleton space and hands them to a SkeletonPainter, which adds the world placement and the
 * tint. Replacement materials are matched to pages by position, so the page list must be collected
 * anew before it is indexed.
 */
using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public partial class SkeletonAnimation
{
    static readonly int[] quad = [0, 1, 2, 2, 3, 0];
    /// <summary>
    /// Scratch space shared by all figures; it holds one part at a time, which the painter turns
    /// into vertices before Add returns.
    /// </summary>
    static Vector2[] corners = new Vector2[64];

    /// <summary>
    /// Entry i belongs to entry i of the materials. Valid only just after CollectPages, as a change
    /// of attachments can change the pages.
    /// </summary>
    readonly List<AtlasPage> pages = [];
    Material?[] materials = [];

    /// <summary>
    /// The materials that show the figure, one for each atlas page in use. Others may be put in their place;
    /// an empty list goes back to those of the pages.
    /// </summary>
    public IReadOnlyList<Material?> Materials
    {
        get
        {
            CollectPages();
            var list = new Material?[pages.Count];
            for (var i = 0; i < list.Length; i++) list[i] = MaterialOf(i);
            return list;
        }
        set
        {
            materials = [.. value];
            CollectPages();
        }
    }

    /// <summary>What the bones span, in the world; pictures reach beyond it.</summary>
    public override Box Bounds
    {
        get
        {
            if (Skeleton is not { } figure) return new Box(Placement.Position, Placement.Position);
            // Starts inside out, so that the first bone sets both ends.
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            var matrix = Placement.ToWorldMatrix;
            for (var i = 0; i < figure.Bones.Count; i++)
            {
                // Each bone is brought into the world before measuring, which keeps the box right
                // under rotation.
                var place = Vector3.Transform(new Vector3(figure.BoneAt(i).WorldX, figure.BoneAt(i).WorldY, 0), matrix);
                (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
            }
            return figure.Bones.Count == 0 ? new Box(Placement.Position, Placement.Position) : new Box(min, max);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (Skeleton is not { Color.A: > 0 } figure) return;
        if (Get<SkeletonAfterImages>() is { Enabled: true } images) images.Draw(list);
        // Without replacements each part takes the material of its own page, and the list is not
        // needed.
        if (materials.Length > 0) CollectPages();
        Draw(figure, new SkeletonPainter(list, Placement.ToWorldMatrix, figure.Color));
    }

    /// <summary>Hands every visible part to the painter, the lowest first.</summary>
    internal void Draw(Skeleton figure, in SkeletonPainter painter)
    {
        foreach (var index in figure.Order)
        {
            var slot = figure.SlotAt(index);
            if (slot.Attachment is not PictureAttachment { Region: { } region } attachment || slot.Color.A <= 0) continue;
            var page = region.Page;
            // A page missing from the list gives -1 and falls back to its own material. The
            // texture comes from the page's own material even when another one draws it.
            var material = materials.Length > 0 && pages.IndexOf(page) is >= 0 and var place ? MaterialOf(place) : page.Material;
            if (material.IsGone() || page.Material.OrNull()?.MainTexture is not { } texture) continue;
            // The colour of the whole figure is left out here because the painter already carries
            // it as tint.
            var color = slot.Color * attachment.Color;
            if (attachment is RegionAttachment picture)
            {
                ref readonly var bone = ref slot.Bone.ToSkeleton;
                for (var i = 0; i < 4; i++) corners[i] = Vector2.Transform(picture.Corners[i], bone);
                painter.Add(texture, material, color, corners.AsSpan(0, 4), picture.Uvs, quad);
            }
            else if (attachment is MeshAttachment mesh)
            {
                var count = mesh.Points.Length;
                // Old contents need no copying, as Compute fills the span anew. Doubling spares
                // later growth: 70 corners give room for 140.
                if (corners.Length < count) corners = new Vector2[count * 2];
                figure.Compute(slot, mesh, corners.AsSpan(0, count));
                painter.Add(texture, material, color, corners.AsSpan(0, count), mesh.Uvs, mesh.Triangles);
            }
        }
    }

    /// <summary>
    /// A list shorter than the pages replaces only the first ones: with one material and two pages,
    /// page 1 keeps its own.
    /// </summary>
    Material? MaterialOf(int page) => page < materials.Length ? materials[page] : pages[page].Material;

    /// <summary>The pages in the order in which the slots use them.</summary>
    void CollectPages()
    {
        pages.Clear();
        if (Skeleton == null) return;
        for (var i = 0; i < Skeleton.Slots.Count; i++)
            if (Skeleton.SlotAt(i).Attachment is PictureAttachment { Region.Page: { } page } && !pages.Contains(page)) pages.Add(page);
    }
}
