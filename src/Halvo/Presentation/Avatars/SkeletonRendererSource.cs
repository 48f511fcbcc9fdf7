using System;
using System.Collections.Generic;
using Ardun;
using Ardun.Rendering;
using Engine;

namespace Halvo;

/// <summary>
/// Dresses one figure: the skeleton of its body type with a skin of its own, whose attachments show the pictures of its look wherever
/// their atlas holds them. Other clothes may be put on while it moves.
/// </summary>
public sealed partial class SkeletonRendererSource : IDisposable
{
    const int KeptLooks = 8;

    static SpriteManagerCache looks = new(KeptLooks);

    DynamicSpriteBatchOptions options;
    readonly AtlasRegionManager regions = new(new Material("Sprites/Default"));
    readonly Dictionary<Attachment, AttachmentBinding> bindings = [];
    readonly Skin dynamicSkin = new("dynamic");
    readonly List<SkeletonAnimation> renderers = [];
    SpriteManager? sprites;
    IHalvoAvatarRenderingData? data;
    bool disposed;

    static SkeletonRendererSource()
    {
        EngineHost.Reset += () => looks = new SpriteManagerCache(KeptLooks);
        EngineHost.Crowded += () => looks.GiveUpForgotten();
    }

    public SkeletonRendererSource() : this(BatchOptions.BattleAvatarBatchOptions)
    {
    }

    public SkeletonRendererSource(DynamicSpriteBatchOptions options) => this.options = options;

    public IHalvoAvatarRenderingData? RenderingData => Living.data;

    public IReadOnlyList<SkeletonAnimation> Renderers => Living.renderers;

    /// <summary>One for each texture of the atlas. Colours and other values are set on them.</summary>
    public IReadOnlyList<Material> RenderMaterials => Living.regions.RenderMaterials;

    /// <summary>What the materials are copies of.</summary>
    public Material Material
    {
        get => Living.regions.Material;
        set => Living.regions.Material = value;
    }

    SkeletonRendererSource Living => disposed ? throw new ObjectDisposedException(GetType().FullName) : this;

    public Texture? GetAvatarTexture() => Living.regions.Material.MainTexture ?? (RenderMaterials.Count > 0 ? RenderMaterials[0].MainTexture : null);

    /// <summary>Shows another look, on all renderers. Without a renderer it waits for the first one.</summary>
    public Operation ApplyRenderingDataAsync(IHalvoAvatarRenderingData renderingData, CancellationToken? token = null)
    {
        _ = Living;
        if (token is { IsCancellationRequested: true }) return Operation.Canceled;
        if (renderingData == data) return Operation.Completed;
        var before = data;
        data = renderingData;
        renderers.RemoveAll(static renderer => renderer.IsGone());
        if (renderers.Count == 0) return Operation.Completed;
        return ScriptRunner.Run(Apply(before?.avatarMaster?.avatarType != data.avatarMaster?.avatarType, token)).OnCompleted(apply =>
        {
            // What could not be put on can be asked for again.
            if (!apply.Success && data == renderingData) data = before;
        });
    }

    /// <summary>Shows the same look with pictures of another fineness, once they are there.</summary>
    public Operation ChangeOptionsAsync(DynamicSpriteBatchOptions others)
    {
        _ = Living;
        if (options == others) return Operation.Completed;
        options = others;
        return sprites == null ? Operation.Completed : ScriptRunner.Run(Apply(skeletonChanged: false, null));
    }

    public Operation<SkeletonAnimation> AddRendererToObjectAsync(SceneObject place)
    {
        var renderer = place.Add<SkeletonAnimation>();
        var other = renderers.Find(static renderer => !renderer.IsGone());
        renderers.Add(renderer);
        _ = Living;
        if (data != null && other == null) return ScriptRunner.Run(Apply(skeletonChanged: true, null)).Select(_ => renderer);
        if (data != null && other?.Data is { } skeleton) Initialize(renderer, skeleton);
        return Operation<SkeletonAnimation>.Complete(renderer);
    }

    public void Dispose()
    {
        if (disposed) return;
        disposed = true;
        ReleaseBindings();
        sprites?.Dispose();
        sprites = null;
        regions.Dispose();
    }

    void ReleaseBindings()
    {
        foreach (var binding in bindings.Values) binding.Release();
        bindings.Clear();
    }
}
