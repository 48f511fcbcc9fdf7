/*
 * Plays the motions of one skeleton and gives itself back when a motion that does not loop has
 * ended. PlayAfterDelay starts CoPlay, which waits and calls PlayInternal to set the motion; the
 * skeleton's Completed event then leads to OnAnimationCompletedCallback. A pause is a time scale
 * of zero together with isPaused, which the speed setter, PlayInternal and Resume have to respect.
 * CreateAsync builds such an effect from downloaded assets.
 */
using System;
using System.Collections;
using System.IO;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

/// <summary>An effect that is a skeleton with motions of its own: something thrown, a wave, a beam.</summary>
public sealed class BattleSpineEffect : BattleEffectBase
{
    const float Scale = 0.01f;

    [Layout] SkeletonAnimation skeletonAnimation = null!;

    Routine? coPlay;
    Color originalColor;
    bool isPaused;

    public override float speed
    {
        get;
        set
        {
            field = value;
            // While paused only the value is kept, and Resume applies it; otherwise a new speed
            // would set the skeleton going again.
            skeletonAnimation.TimeScale = isPaused ? 0 : value;
        }
    } = 1;

    public override bool loop
    {
        get;
        set
        {
            field = value;
            // A motion takes over loop when it is set, so one that already plays has to be told
            // separately.
            if (skeletonAnimation.State?.Current is { } playing) playing.Loop = value;
        }
    }

    /// <summary>
    /// Falls back like PlayInternal: the named motion, else the first, else 0 without any. It is
    /// the motion's own length, not divided by speed.
    /// </summary>
    public override float duration => (FindMotion(animName) ?? FirstMotion)?.Duration ?? 0;

    public override int sortingOrder
    {
        get => skeletonAnimation.Order;
        set => skeletonAnimation.Order = value;
    }

    public override Color color
    {
        get => skeletonAnimation.Color;
        set => skeletonAnimation.Color = value;
    }

    SkeletonMotion? FirstMotion => skeletonAnimation.Data?.Motions.FirstOrDefault();

    public override void RotateTo(float x, float y, float z) => skeletonAnimation.Placement.LocalAngles = new(x, y, z);

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        StartCoPlay(delay, animName);
    }

    /// <param name="name">Of the motion; the first one without it.</param>
    public void StartCoPlay(float delay, string? name)
    {
        // A start that still waits for its delay is dropped, so the latest call wins.
        StopCoPlay();
        coPlay = StartRoutine(CoPlay(delay, name));
    }

    public void StopCoPlay()
    {
        coPlay?.Stop();
        coPlay = null;
    }

    /// <summary>At once. What was paused goes on where it stood.</summary>
    public void PlayInternal(string? name)
    {
        skeletonAnimation.Enabled = true;
        // Read before Resume clears it. Setting the motion anew would throw a paused one back to
        // its beginning.
        var goesOn = isPaused;
        Resume();
        if (!goesOn && (FindMotion(name) ?? FirstMotion) is { } motion) skeletonAnimation.State!.Set(motion, loop);
    }

    public override void Pause()
    {
        // A start still waiting for its delay is called off too; it would otherwise end the pause
        // by itself.
        StopCoPlay();
        isPaused = true;
        skeletonAnimation.TimeScale = 0;
    }

    public override void Stop()
    {
        base.Stop();
        StopCoPlay();
        skeletonAnimation.State?.Clear();
        // Lifts a pause as well. If isPaused stayed true, the next PlayInternal would try to go on
        // with a motion that has just been cleared.
        Resume();
    }

    public override void Reset()
    {
        base.Reset();
        color = originalColor;
        // Not drawn while at rest; PlayInternal enables it again.
        skeletonAnimation.Enabled = false;
    }

    /// <summary>An effect that comes in bundles; null when that fails.</summary>
    public static Operation<BattleEffectBase?> CreateAsync(string name, SceneObject? parentTransform)
    {
        // Without an entry in the manifest nothing is loaded, and the caller gets null at once.
        if (HalvoAssetBundleManifest.Instance.GetDataForSkillEffect(name) is not { } files)
        {
            Log.Miss($"effect {name}");
            return Operation<BattleEffectBase?>.Complete(null);
        }
        var atlas = Load<TextAsset>(files.assetBundleNameForAtlas, files.fullPathForAtlasTxt, "Atlas.txtファイルロード失敗");
        var skeleton = Load<TextAsset>(files.assetBundleNameForBytes, files.fullPathForBytes, ".skel.bytesファイルロード失敗");
        var page = Load<Texture>(files.assetBundleNameForAtlas, files.fullPathesForAtlas.FirstOrDefault(), "atlasファイルロード失敗");
        // Completed by hand, because the effect is made only after the loads have ended, and a
        // failure has to arrive as null rather than as a faulted operation.
        var made = new OperationCompletionSource<BattleEffectBase?>();
        Operation.WaitAll([atlas, skeleton, page]).OnCompleted(all =>
        {
            if (!all.Success) Debug.LogError("エフェクトロード失敗");
            // Holds null for each load that failed, so the loop below can treat full and partial
            // success alike.
            var assets = new IDisposable?[] { Loaded(atlas), Loaded(skeleton), Loaded(page) };
            var effect = all.Success ? Make(name, parentTransform, Loaded(atlas)?.AssetObject, Loaded(skeleton)?.AssetObject, Loaded(page)?.AssetObject) : null;
            // Every asset that arrived goes one of two ways: its life is tied to the effect's
            // object, or it is released here because no effect came of it.
            foreach (var asset in assets)
            {
                // The effect keeps its pictures as long as it is there.
                if (effect != null) asset?.Bind(effect.Object);
                else asset?.Dispose();
            }
            // Comes last, so whoever waits gets an effect whose assets are already bound to it.
            made.SetResult(effect);
        });
        return made.Operation;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Looked up only if the field is still empty. It has to be filled before the next line, as
        // color reads from the skeleton.
        skeletonAnimation ??= Object.GetBelow<SkeletonAnimation>()!;
        originalColor = color;
        skeletonAnimation.Enabled = false;
        // The state is asked for right after this; without one there would be nothing to subscribe
        // to, and no motion's end would ever be noticed.
        skeletonAnimation.EnsureCreated();
        if (skeletonAnimation.State is { } state) state.Completed += OnAnimationCompletedCallback;
        initialized = true;
    }

    IEnumerator CoPlay(float delay, string? name)
    {
        yield return new UserWait(delay);
        PlayInternal(name);
    }

    void OnAnimationCompletedCallback(TrackEntry entry)
    {
        // A looping effect only reports each round and plays on. Any other is given back first and
        // then reports as well.
        if (!loop) Return();
        OnCompletedEveryTime?.Invoke(this);
    }

    void Resume()
    {
        isPaused = false;
        skeletonAnimation.TimeScale = speed;
    }

    SkeletonMotion? FindMotion(string? name)
    {
        // No name is a plain wish for the first motion and passes quietly. A name that is not
        // found trips the assertion, but also gives null, so callers fall back to the first
        // motion.
        if (string.IsNullOrEmpty(name)) return null;
        var found = skeletonAnimation.Data?.FindMotion(name);
        Debug.Assert(found != null, "指定したアニメ見つからなかったので、デフォルトアニメ再生される");
        return found;
    }

    static Operation<Asset<T>> Load<T>(string? bundle, string? path, string complaint) where T : EngineObject
    {
        // The manifest is asked only with both parts at hand; a missing one ends like a failed
        // download.
        if (bundle == null || path == null) return Operation<Asset<T>>.Faulted;
        var uri = HalvoAssetBundleManifest.Instance.GetUriByFullPath(bundle, path);
        return AssetManager.Default.LoadAssetAsync<T>(uri, CancellationToken.None).OnCompleted(load => Debug.Assert(load.Success, complaint + uri));
    }

    static Asset<T>? Loaded<T>(Operation<Asset<T>> load) where T : EngineObject => load.Success ? load.Result : null;

    static BattleSpineEffect? Make(string name, SceneObject? parent, TextAsset? atlas, TextAsset? skeleton, Texture? page)
    {
        // Any missing piece means no effect, and nothing has been put into the scene yet.
        if (atlas == null || skeleton == null || page == null) return null;
        SkeletonData data;
        // Parsing comes before any scene object is made, so broken content leaves nothing behind
        // to clean up.
        try
        {
            data = new SkeletonReader(SkeletonAtlas.Parse(atlas.Text, [page]), Scale).Read(name, skeleton.Bytes);
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            Debug.LogError(error.Message);
            return null;
        }
        var made = new SceneObject("Skeleton", parent);
        // The effect sits on the outer object and the skeleton on a child, where OnCreate finds
        // it. RotateTo can thus turn the skeleton without turning the effect's own object.
        new SceneObject(name, made).Add<SkeletonAnimation>().Data = data;
        var effect = made.Add<BattleSpineEffect>();
        effect.effectName = name;
        return effect;
    }
}
