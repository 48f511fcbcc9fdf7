using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

public sealed partial class SoundManager
{
    /// <summary>Keeps the sounds that were asked for last, and all that somebody plays or has pinned.</summary>
    sealed class ClipManager : IDisposable
    {
        const int Budget = 16 << 20;

        readonly Dictionary<string, Clip> clips = [];

        /// <summary>The newest request first.</summary>
        readonly LinkedList<Clip> rankedClips = [];

        public string resourceRoot { get; set; } = "";

        public int usingCacheSize { get; private set; }

        public int cacheSize { get; private set; } = Budget;

        public IEnumerable<ClipState> clipStates => rankedClips.Select(clip => clip.state);

        public Clip Load(string name, AssetSource primaryAssetSource, bool manualUnload)
        {
            if (clips.TryGetValue(name, out var clip)) rankedClips.Remove(clip.listNode!);
            else clips[name] = clip = new Clip(name, StartLoading(name, primaryAssetSource));
            clip.listNode = rankedClips.AddFirst(clip);
            if (manualUnload) clip.manualReferenceCount++;
            return clip;
        }

        /// <summary>Takes one pin away; nobody's clip goes at once.</summary>
        public void TryUnload(string name)
        {
            if (!clips.TryGetValue(name, out var clip)) return;
            clip.manualReferenceCount--;
            if (!clip.isReferenced && !clip.isLoading) Unload(clip);
        }

        public void UnloadUnused(bool alsoPlaying)
        {
            for (var node = rankedClips.First; node != null;)
            {
                var clip = node.Value;
                node = node.Next;
                if (clip.manualReferenceCount < 1 && !clip.isLoading && (alsoPlaying || !clip.isReferenced)) Unload(clip);
            }
        }

        public bool IsLoading(string name) => clips.TryGetValue(name, out var clip) && clip.isLoading;

        public float GetClipLength(string name) => clips.TryGetValue(name, out var clip) ? clip.length : 0;

        public void Update(float deltaTime)
        {
            usingCacheSize = 0;
            foreach (var clip in rankedClips)
            {
                usingCacheSize += clip.size;
                clip.Update(deltaTime);
            }
            for (var node = rankedClips.Last; node != null && usingCacheSize > cacheSize;)
            {
                var clip = node.Value;
                node = node.Previous;
                if (!clip.isReferenced && !clip.isLoading) Unload(clip);
            }
        }

        public string Dump()
        {
            var text = new StringBuilder("[SoundManager]\n");
            text.Append(CultureInfo.InvariantCulture, $"\t[Cache] using/max = {usingCacheSize / 1024f:F1}/{cacheSize / 1024f:F1}\n\t[Clip]\n");
            text.Append("\t\tname\tplayingCount\tmanualCount\tlength\tloadTime\tloaded\terror\tsize\n");
            foreach (var clip in clipStates)
                text.Append(CultureInfo.InvariantCulture, $"\t\t{clip.name}\t{clip.playingCount}\t{clip.manualCount}\t{clip.length:F1}\t{clip.loadTime:F2}\t{clip.loaded}\t{clip.error}\t{clip.size}\n");
            return text.ToString();
        }

        public void Dispose()
        {
            foreach (var clip in rankedClips) clip.Dispose();
            rankedClips.Clear();
            clips.Clear();
            cacheSize = 0;
        }

        void Unload(Clip clip)
        {
            usingCacheSize -= clip.size;
            clips.Remove(clip.name);
            rankedClips.Remove(clip.listNode!);
            clip.Dispose();
        }

        Operation<Asset<Sound>> StartLoading(string name, AssetSource primaryAssetSource)
        {
            var manifest = HalvoAssetBundleManifest.Instance;
            if (primaryAssetSource != AssetSource.AssetBundle || !manifest.isReady || !manifest.GetUriByKey("sound", name, out var uri) || uri == null)
                uri = new Uri($"resources:{resourceRoot}{name}");
            return AssetManager.Default.LoadAssetAsync<Sound>(uri);
        }
    }
}
