/*
 * Builds one figure on its own object and keeps what the rest of the class works on.
 * ApplyRenderingDataAsync runs Apply inside a loading session: the source fetches skeleton and
 * pictures, adds a renderer, and that renderer becomes both skeletonAnimation and meshRenderer.
 * Event, material and motions are then set up in that order, and after-images if settings were
 * given. Dispose may come during any wait, and Apply detects it by comparing the source.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Rendering;
using Engine;

namespace Halvo;

/// <summary>One dressed figure and its motions. Screens use it through a <see cref="HalvoAvatarController"/>.</summary>
public sealed partial class HalvoSpineAvatar : Component, IDisposable
{
    /// <summary>
    /// Bones by name, with null stored for a name that was not found, so that it is not searched
    /// again. Cleared for a new look, since bones belong to one skeleton.
    /// </summary>
    readonly Dictionary<string, Bone?> bones = [];
    SkeletonRendererSource? source;
    SkeletonAfterImages? ghosts;
    GhostSettings? ghostSettings;

    /// <summary>Stands on a battle's board, where coarser pictures are as sharp.</summary>
    public bool isDistant
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Before the first look there is no source; Apply then creates it with the options
            // that fit the value stored here.
            source?.ChangeOptionsAsync(batchOptions);
        }
    }

    /// <summary>Null until the look is there.</summary>
    public SkeletonAnimation? skeletonAnimation { get; set; }

    /// <summary>What draws the figure.</summary>
    public WorldRenderer? meshRenderer { get; set; }

    public bool ghostingEnabled
    {
        get => ghosts is { Enabled: true };
        set
        {
            if (ghosts == null) return;
            // There are after-images to switch only once Apply has been given settings.
            ghosts.Enabled = value && ghostSettings != null;
            if (!value) return;
            if (ghostSettings is not { } settings)
            {
                Debug.LogError("残像設定は見つかりませんでした");
                return;
            }
            (ghosts.SpawnRate, ghosts.Color, ghosts.FadeSpeed, ghosts.TextureFade) = (settings.spawnRate, settings.color, settings.fadeSpeed, settings.textureFade);
        }
    }

    public Bone? GetBone(string boneName)
    {
        if (!bones.TryGetValue(boneName, out var bone)) bones[boneName] = bone = skeletonAnimation?.FindBone(boneName);
        return bone;
    }

    public Texture? GetAvatarTexture() => source?.GetAvatarTexture();

    /// <summary>Builds the figure. What was loaded for it alone is released again with the operation's end.</summary>
    public Operation ApplyRenderingDataAsync(IHalvoAvatarRenderingData data, CancellationToken? token = null, GhostSettings? ghostSettings = null)
    {
        meshRenderer = null;
        bones.Clear();
        var session = BatchOptions.BattleAvatarBatchOptions.AssetManager.StartLoadingSession();
        return ScriptRunner.Run(Apply(data, token, ghostSettings)).OnCompleted(apply =>
        {
            // The figure may be destroyed by now, so its name is read only if it still exists.
            if (apply.Status == OperationStatus.Faulted)
                Debug.LogErrorFormat("アバター生成失敗RenderDataId: {0}, Name: {1}", data.avatarMaster?.id ?? 0, this.IsGone() ? "" : Object.Parent?.Name ?? Object.Name);
            session.Close();
        });
    }

    public void Dispose()
    {
        bones.Clear();
        // Can be called again, as the controller and OnDestroy both do: the second time there is
        // no source left.
        source?.Dispose();
        source = null;
    }

    /// <summary>
    /// OnDisable unhooks the event, so it is hooked again here; without that a figure shown again
    /// would not continue its random loop.
    /// </summary>
    protected override void OnEnable() => Listen();

    protected override void OnDisable()
    {
        if (skeletonAnimation?.State is { } state) state.Completed -= OnCompleted;
    }

    protected override void OnDestroy() => Dispose();

    IEnumerator Apply(IHalvoAvatarRenderingData data, CancellationToken? token, GhostSettings? settings)
    {
        // Remembers the source this run began with, to be compared after the waits.
        var dressing = source ??= new SkeletonRendererSource(batchOptions);
        yield return dressing.ApplyRenderingDataAsync(data, token).Await();
        var adding = dressing.AddRendererToObjectAsync(Object);
        yield return adding.Await();
        // Dispose has set source to null meanwhile, or the component is gone: the renderer must
        // not be taken over.
        if (this.IsGone() || source != dressing) throw new OperationCanceledException();
        var renderer = adding.Result;
        (skeletonAnimation, meshRenderer) = (renderer, renderer);
        if (renderer.State == null) throw new InvalidOperationException("The figure has no skeleton.");
        // OnEnable may have run before there was a skeleton, when Listen does nothing.
        Listen();
        ApplyMaterial();
        // Must be done before the operation ends, because the controller starts idling as soon as
        // it succeeds.
        TakeMotions(data.avatarMaster!, renderer.State.Data);
        if (settings == null) yield break;
        ghostSettings = settings;
        ghosts = Object.Add<SkeletonAfterImages>();
        ghosts.Maximum = settings.Value.maximumGhosts;
        // They stay off until ghostingEnabled is set, which also copies colour, rate and fading.
        ghosts.Enabled = false;
    }

    DynamicSpriteBatchOptions batchOptions => isDistant ? BatchOptions.DistantAvatarBatchOptions : BatchOptions.BattleAvatarBatchOptions;

    void Listen()
    {
        if (skeletonAnimation?.State is not { } state) return;
        // Unhooking first leaves one subscription however often this runs; two would run
        // OnCompleted twice for one ending.
        state.Completed -= OnCompleted;
        state.Completed += OnCompleted;
    }
}
