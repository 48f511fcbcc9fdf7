using System;
using System.Collections.Generic;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

public sealed partial class SoundManager
{
    /// <summary>What is known of a sound in the cache, for developers.</summary>
    public readonly record struct ClipState(string name, int playingCount, int manualCount, float length, float loadTime, bool loaded, bool error, int size);

    /// <summary>A sound in the cache: still loading, ready, or known to be missing.</summary>
    sealed class Clip(string name, Operation<Asset<Sound>> loadOperation) : IDisposable
    {
        float loadTime;

        public string name { get; } = name;

        public Operation<Asset<Sound>> loadOperation { get; } = loadOperation;

        public LinkedListNode<Clip>? listNode { get; set; }

        /// <summary>Channels that hold it.</summary>
        public int playerReferenceCount { get; set; }

        /// <summary>Those who want it to stay. Has no lower bound.</summary>
        public int manualReferenceCount { get; set; }

        public Sound? audioClip { get; private set; }

        public bool error { get; private set; }

        public bool isLoading => audioClip == null && !error;

        public float length => audioClip?.Length ?? 0;

        /// <summary>Roughly, in bytes.</summary>
        public int size => (audioClip?.SampleCount ?? 0) * 2;

        public bool isReferenced => playerReferenceCount > 0 || manualReferenceCount > 0;

        public ClipState state => new(name, playerReferenceCount, manualReferenceCount, error ? 0 : length, loadTime, !isLoading, error, size);

        public void Update(float deltaTime)
        {
            if (!isLoading) return;
            if (!loadOperation.IsCompleted)
            {
                loadTime += deltaTime;
                return;
            }
            audioClip = loadOperation.Success ? loadOperation.Result?.AssetObject.OrNull() : null;
            error = audioClip == null;
            if (error) Debug.LogWarning($"音声が見つからない: {name}");
        }

        public void Dispose()
        {
            if (loadOperation is { IsCompleted: true, Success: true }) loadOperation.Result?.Dispose();
        }
    }
}
