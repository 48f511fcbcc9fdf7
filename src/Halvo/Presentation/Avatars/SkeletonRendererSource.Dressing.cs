/*
 * Dresses the renderers in the look held in data. Apply first gets a set of sprites, shared
 * between figures through the looks cache and counted by references, then puts on another skeleton
 * if the body changed, and finally binds the sprites to the attachments in dynamicSkin. Skeletons
 * come from a cache of their own, filled by ReadSkeleton under a lock. Since Apply waits several
 * times, it checks disposed again before it touches the renderers.
 */
using System.Collections;
using System.IO;
using Ardun;
using Ardun.Rendering;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkeletonRendererSource
{
    IEnumerator Apply(bool skeletonChanged, CancellationToken? token)
    {
        var type = data!.avatarMaster?.avatarType ?? Character.AvatarType.None;
        var look = new AvatarLook(data);
        SpriteManager? set;
        // Repeats until a set is loaded and fits the options, which are read anew on each pass
        // because they can change during a wait. Leaving by break keeps one reference to the set;
        // the other ways round give it back.
        while (true)
        {
            set = looks.Find(options, look);
            if (set != null)
            {
                // Taken before the wait, so that the set is held while another figure loads it.
                set.Refer();
                while (set.isLoading) yield return null;
                if (!set.hasFailed && IsFineEnough(set)) break;
                // Whoever loaded it may only have left.
                set.Dispose();
                // He takes it out of the cache with his own next step.
                yield return null;
                continue;
            }
            // Put in the cache before loading, so that others who want the same look wait for this
            // set instead of loading their own.
            looks.Add(set = new SpriteManager(new DynamicSpriteBatch(options)));
            var load = Load(set, type, look, token);
            // Waits without ending this routine on failure, so that the set can be taken out of
            // the cache and disposed first.
            yield return load;
            if (load.Success && IsFineEnough(set)) break;
            // A set that loaded but no longer fits is not removed here; only this figure's
            // reference goes.
            if (!load.Success) looks.Remove(set);
            set.Dispose();
            yield return load.Await();
        }
        // The source was disposed while waiting, so the reference is given back and sprites stays
        // untouched.
        if (disposed)
        {
            set.Dispose();
            yield break;
        }
        var before = sprites;
        sprites = set;
        try
        {
            if (skeletonChanged)
            {
                // The bindings belong to the attachments of the earlier skeleton and must go
                // before Wear replaces them.
                ReleaseBindings();
                var loading = GetSkeletonDataAssetAsync(type, token);
                yield return loading.Await();
                if (!disposed && loading.Result is { } skeleton) Wear(skeleton);
            }
            // Needed without a new skeleton too: the same attachments then get the pictures of the
            // new set.
            if (!disposed) UpdateSkin();
        }
        finally
        {
            // Only now does nothing show the earlier look any more.
            before?.Dispose();
        }
    }

    /// <summary>False when he has come nearer or gone away while the pictures were on their way: then he needs others.</summary>
    bool IsFineEnough(SpriteManager set) => disposed || options.IsCompatible(set.Batch.Options);

    /// <summary>
    /// Turns an exception thrown at the start into a faulted operation, so that Apply cleans up the
    /// cache as for any other failure.
    /// </summary>
    static Operation Load(SpriteManager set, Character.AvatarType type, AvatarLook look, CancellationToken? token)
    {
        try
        {
            return set.LoadSpritesAsync(BatchOptions.BattleAvatarBatchOptions.AssetManager, type, look, token);
        }
        catch (System.NotSupportedException error)
        {
            return Operation.Fault(error);
        }
    }

    /// <summary>Attachments of its own, so that the shared skeleton stays as it is.</summary>
    void Wear(SkeletonData skeleton)
    {
        dynamicSkin.Clear();
        if (skeleton.DefaultSkin is { } skin) dynamicSkin.Add(skin);
        foreach (var renderer in renderers)
            if (!renderer.IsGone()) Initialize(renderer, skeleton);
    }

    void Initialize(SkeletonAnimation renderer, SkeletonData skeleton)
    {
        // Either way the renderer needs a fresh skeleton before the skin is set on it.
        if (renderer.Data == skeleton) renderer.Initialize();
        else renderer.Data = skeleton;
        renderer.Skeleton!.Skin = dynamicSkin;
        // The slots have to choose their attachments again, now from dynamicSkin.
        renderer.Skeleton.SetSlotsToSetupPose();
    }

    void UpdateSkin()
    {
        foreach (var (_, _, attachment) in dynamicSkin.Entries)
        {
            if (attachment is not PictureAttachment picture) continue;
            sprites!.TryGet(picture.Path, out var sprite);
            // A bound attachment is given the new sprite, even null, and is forgotten if null; an
            // unbound one gets a binding if there is a sprite, or else loses its region and is not
            // drawn.
            if (bindings.TryGetValue(picture, out var binding))
            {
                binding.UpdateBinding(sprite);
                if (sprite == null) bindings.Remove(picture);
            }
            else if (sprite != null) bindings[picture] = new AttachmentBinding(picture, sprite, regions);
            else PlaceholderAttachmentLoader.SetPlaceholder(picture);
        }
        // Nobody is seen half dressed.
        DynamicSpriteBatch.Sync();
    }

    static Operation<SkeletonData> GetSkeletonDataAssetAsync(Character.AvatarType type, CancellationToken? token) =>
        AvatarSkeletonDataCache.TryGet(type, out var skeleton) ? Operation<SkeletonData>.Complete(skeleton) : ScriptRunner.Run<SkeletonData>(ReadSkeleton(type, token));

    /// <summary>One figure at a time, so that each skeleton is read once.</summary>
    static IEnumerator ReadSkeleton(Character.AvatarType type, CancellationToken? token)
    {
        // The lock is held per body type, so different types can be read side by side.
        CoroutineLock held;
        while (!CoroutineLock.TryObtain($"atype_{(int)type}", out held)) yield return null;
        try
        {
            // Asked again under the lock: whoever held it before may have stored the skeleton.
            if (!AvatarSkeletonDataCache.TryGet(type, out var skeleton))
            {
                var loading = BatchOptions.BattleAvatarBatchOptions.AssetManager.LoadAssetAsync<TextAsset>(GetAnimationAssetUri(type)!, token);
                yield return loading.Await();
                if (loading.Result is not { } file) throw new FileNotFoundException($"The body type {type} has no skeleton.");
                skeleton = new SkeletonReader(PlaceholderAttachmentLoader.Instance).Read($"avatar_motion_{type}", file.AssetObject.Bytes);
                AvatarSkeletonDataCache.Add(type, skeleton);
                file.Dispose();
            }
            yield return skeleton;
        }
        finally
        {
            // Also reached when loading fails; otherwise all who wait for this body type would
            // wait for good.
            held.Release();
        }
    }
}
