/*
 * Keeps a ring of snapshots of the figure on the same object and draws them as a fading trail.
 * OnLateUpdate fades the ring and, when enough time has gathered, overwrites the oldest entry with
 * the present pose. The figure's renderer calls Draw before its own parts, so the trail lies
 * beneath. An entry with alpha 0 counts as empty.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Leaves fading pictures of the moving figure beside it behind, below it.</summary>
public sealed class SkeletonAfterImages : Component
{
    Snapshot[] shots = [];
    Material? material;
    /// <summary>
    /// Index of the newest picture; the one after it, wrapping round, is the oldest.
    /// </summary>
    int next;
    float since;

    /// <summary>Seconds between two pictures.</summary>
    [Layout] public float SpawnRate { get; set; } = 0.05f;

    [Layout] public int Maximum { get; set; } = 10;

    [Layout] public Color Color { get; set; } = Color.White;

    /// <summary>The part of its visibility that a picture loses in a second, again and again: 10 is quick.</summary>
    [Layout] public float FadeSpeed { get; set; } = 10;

    /// <summary>1 = a plain shape in the colour, 0 = the figure as it was.</summary>
    [Layout] public float TextureFade { get; set; } = 1;

    protected override void OnDisable()
    {
        // Without this the old trail would show again on enabling.
        foreach (var shot in shots) shot.Alpha = 0;
        since = 0;
    }

    /// <summary>After all motions of the frame.</summary>
    protected override void OnLateUpdate()
    {
        // The exponential makes the fade independent of the frame rate: at speed 10 a picture
        // falls below the 0.01 limit of Draw after about 0.46 s.
        foreach (var shot in shots) shot.Alpha *= MathF.Exp(-FadeSpeed * Time.Delta);
        since += Time.Delta;
        if (since < SpawnRate || Maximum <= 0 || Get<SkeletonAnimation>() is not { Skeleton: { } figure }) return;
        // Keeps the remainder so that the rhythm does not drift: 0.12 s at a rate of 0.05 gives
        // one picture and leaves 0.02. A rate of 0 gives one each frame.
        since = SpawnRate > 0 ? since % SpawnRate : 0;
        if (shots.Length != Maximum)
        {
            // A changed maximum drops the whole trail; the modulo below brings the index back into
            // the new range.
            shots = new Snapshot[Maximum];
            for (var i = 0; i < shots.Length; i++) shots[i] = new Snapshot();
        }
        next = (next + 1) % shots.Length;
        shots[next].Take(figure, Placement.ToWorldMatrix);
    }

    internal void Draw(DrawList list)
    {
        if (material.IsGone()) material = new Material("Unlit/AlphaBlend");
        material.SetFloat("_TextureFade", TextureFade);
        // From the oldest to the newest, so that newer pictures cover older ones.
        for (var i = 1; i <= shots.Length; i++)
        {
            var shot = shots[(next + i) % shots.Length];
            if (shot.Alpha > 0.01f) shot.Draw(new SkeletonPainter(list, shot.Place, Color * new Color(1, 1, 1, shot.Alpha)), material);
        }
    }

    protected override void Release() => material?.Destroy();

    /// <summary>Where every picture of the figure was at one moment.</summary>
    sealed class Snapshot
    {
        (RegionAttachment Picture, Matrix3x2 Bone)[] parts = [];
        int count;

        public Matrix4x4 Place { get; private set; }

        public float Alpha { get; set; }

        /// <summary>
        /// Copies the bone matrices, since the figure moves on. Only region attachments are taken,
        /// in drawing order; meshes leave no trail. The array only grows, and count tells how much
        /// of it is valid.
        /// </summary>
        public void Take(Skeleton figure, in Matrix4x4 place)
        {
            (Place, Alpha, count) = (place, 1, 0);
            if (parts.Length < figure.Slots.Count) parts = new (RegionAttachment, Matrix3x2)[figure.Slots.Count];
            foreach (var index in figure.Order)
                if (figure.SlotAt(index) is { Attachment: RegionAttachment { Region: not null } picture, Color.A: > 0 } slot) parts[count++] = (picture, slot.Bone.ToSkeleton);
        }

        public void Draw(in SkeletonPainter painter, Material material)
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            for (var i = 0; i < count; i++)
            {
                var (picture, bone) = parts[i];
                if (picture.Region?.Page.Material.OrNull()?.MainTexture is not { } texture) continue;
                for (var corner = 0; corner < 4; corner++) corners[corner] = Vector2.Transform(picture.Corners[corner], bone);
                painter.Add(texture, material, Color.White, corners, picture.Uvs, quad);
            }
        }

        static readonly int[] quad = [0, 1, 2, 2, 3, 0];
    }
}
