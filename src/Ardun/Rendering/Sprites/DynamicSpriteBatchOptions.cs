/*
 * Holds the settings of an atlas and locks them once they are in use. The public setters go
 * through Changed, which throws after ValidateAndMarkAsReadOnly has checked the ranges and made
 * the material copies. DynamicSpriteHeap calls that method in its constructor, and disposes the
 * options with itself unless MakeShared has marked them as shared.
 */
using System;
using Ardun.Assets;
using Engine;

namespace Ardun.Rendering;

/// <summary>How an atlas is laid out and filled. Free to change until the first batch has taken it.</summary>
public sealed class DynamicSpriteBatchOptions : IDisposable
{
    public const string DefaultRenderMaterialPath = "Ardun.Rendering/DSB_Blit";
    public const string DefaultReplaceMaterialPath = "Ardun.Rendering/DSB_Blit";

    static DynamicSpriteBatchOptions? standard;

    AssetManager? assetManager;
    bool isReadOnly;

    /// <summary>
    /// After an engine reset the next read of Default builds a new instance with new material
    /// copies.
    /// </summary>
    static DynamicSpriteBatchOptions() => EngineHost.Reset += () => standard = null;

    /// <summary>All start values, for everybody.</summary>
    public static DynamicSpriteBatchOptions Default => standard ??= new DynamicSpriteBatchOptions().MakeShared();

    public int InitialTextureWidth { get; set => field = Changed(value); } = 512;

    public int InitialTextureHeight { get; set => field = Changed(value); } = 512;

    /// <summary>Free pixels between neighbours.</summary>
    public int PaddingSize { get; set => field = Changed(value); } = 1;

    /// <summary>Places are as large as multiples of this, so that another sprite can take one over.</summary>
    public int PackingSize { get; set => field = Changed(value); } = 32;

    /// <summary>
    /// Limits both sides of a texture. With 512 at the start and 2048 here, a side can double twice
    /// before the segment refuses to grow.
    /// </summary>
    public int MaxTextureSize { get; set => field = Changed(value); } = 2048;

    /// <summary>Sprites are made so much smaller.</summary>
    public double RenderScale { get; set => field = Changed(value); } = 1;

    /// <summary>Places are no larger than their sprites.</summary>
    public bool UseCompactLayout { get; set => field = Changed(value); }

    /// <summary>Pixels of sprites that lose their place are wiped.</summary>
    public bool ClearUnusedContent { get; set => field = Changed(value); } = true;

    /// <summary>Frames every place, for developers.</summary>
    public bool ShowDebugGuidelines { get; set => field = Changed(value); }

    public DynamicSpriteTextureFormat TextureFormat { get; set => field = Changed(value); } = DynamicSpriteTextureFormat.ARGB32;

    public Material? RenderMaterial { get; set => field = Changed(value); }

    public Material? ReplaceMaterial { get; set => field = Changed(value); }

    /// <summary>
    /// Null until the options are validated, and again after Dispose.
    /// </summary>
    public Material? RenderMaterialCopy { get; private set; }

    public Material? ReplaceMaterialCopy { get; private set; }

    public AssetManager AssetManager
    {
        // The fallback is looked up at each read and not stored.
        get => assetManager ?? AssetManager.Default;
        set => assetManager = Changed(value);
    }

    /// <summary>Belongs to nobody: no batch disposes it.</summary>
    public bool IsShared { get; private set; }

    /// <summary>
    /// Options that are already locked come back unchanged: if a batch locked them first, IsShared
    /// stays false and that batch's heap still disposes them.
    /// </summary>
    public DynamicSpriteBatchOptions MakeShared()
    {
        if (isReadOnly) return this;
        ValidateAndMarkAsReadOnly();
        IsShared = true;
        return this;
    }

    /// <summary>
    /// A second call does nothing, so the materials are copied once. The range checks come before
    /// the copies and the lock: when one throws, no material has been made and the options can
    /// still be corrected.
    /// </summary>
    public void ValidateAndMarkAsReadOnly()
    {
        if (isReadOnly) return;
        if (MaxTextureSize is < 256 or > 4096) throw new ArgumentOutOfRangeException(nameof(MaxTextureSize), "MaxTextureSize must be a number between 256 and 4096.");
        // The smaller side proves the lower limit for both, the larger one the upper limit. 512 by
        // 128 fails the first test; 512 by 4096 fails the second when MaxTextureSize is 2048.
        if (Math.Min(InitialTextureWidth, InitialTextureHeight) < 256 || Math.Max(InitialTextureWidth, InitialTextureHeight) > MaxTextureSize)
            throw new ArgumentOutOfRangeException(null, "InitialTextureWidth and InitialTextureHeight must be a number between 256 and MaxTextureSize.");
        Check(nameof(PaddingSize), PaddingSize, 0, 4);
        Check(nameof(PackingSize), PackingSize, 16, 128);
        Check(nameof(RenderScale), RenderScale, 0.25, 1);
        RenderMaterialCopy = Copy(RenderMaterial, DefaultRenderMaterialPath);
        ReplaceMaterialCopy = Copy(ReplaceMaterial, DefaultReplaceMaterialPath);
        isReadOnly = true;
    }

    /// <summary>Whether sprites look the same in atlases of both.</summary>
    public bool IsCompatible(DynamicSpriteBatchOptions other) =>
        (PaddingSize, PackingSize, RenderScale, UseCompactLayout, ShowDebugGuidelines, TextureFormat)
        == (other.PaddingSize, other.PackingSize, other.RenderScale, other.UseCompactLayout, other.ShowDebugGuidelines, other.TextureFormat)
        && RenderMaterial.OrNull() == other.RenderMaterial.OrNull() && ReplaceMaterial.OrNull() == other.ReplaceMaterial.OrNull();

    /// <summary>
    /// Rounds down to whole pixels: 33 at a scale of 0.5 gives 16.
    /// </summary>
    public int ApplyRenderScale(float value) => (int)MathF.Floor((float)(value * RenderScale));

    public void Dispose()
    {
        // Only the copies are destroyed; RenderMaterial and ReplaceMaterial stay with whoever set
        // them. Setting the copies to null makes a second call harmless.
        RenderMaterialCopy?.Destroy();
        ReplaceMaterialCopy?.Destroy();
        RenderMaterialCopy = ReplaceMaterialCopy = null;
        assetManager = null;
    }

    static void Check(string name, double value, double least, double most)
    {
        // Both limits are allowed values. The invariant format writes 0.25 with a point in every
        // culture.
        if (value < least || value > most) throw new ArgumentOutOfRangeException(name, value, FormattableString.Invariant($"{name} must be a number between {least} and {most}."));
    }

    /// <summary>
    /// Makes a separate instance even of a given material, so that Dispose has something of its own
    /// to destroy.
    /// </summary>
    static Material Copy(Material? material, string path) => new(material.OrNull() ?? Engine.Assets.Load<Material>(path)!);

    /// <summary>
    /// Throws before the setter assigns its field, so a refused change leaves the old value.
    /// </summary>
    T Changed<T>(T value) => isReadOnly ? throw new InvalidOperationException("Options cannot be changed after applied.") : value;
}
