using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using Ardun;
using Ardun.Assets;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class AssetBundleDownloadManager
{
    /// <summary>One of the four downloads that run at a time: takes a bundle from the list and stays with it until it is there.</summary>
    public sealed class Session(int index)
    {
        /// <summary>Seconds without progress after which a bundle is asked for again.</summary>
        public const float StopTimeRetryThreshold = 30;

        const float SecondsBetweenAttempts = 1;

        /// <summary>A file that breaks off or is damaged every time does not get better.</summary>
        const int MostBrokenAttempts = 5;

        ManifestData? manifest;
        Operation? operation;
        CancellationToken cancellationToken = new();
        double lastReceivedTime;
        double nextAttemptTime;
        float progress;
        int brokenAttempts;

        public enum State
        {
            Idle = 0,
            Busy = 1,
            IoException = 2,
            OtherError = 3,
        }

        public State state { get; private set; }

        public bool HasBundle => manifest != null;

        /// <summary>Bytes of the present bundle that have arrived. An abandoned attempt counts for nothing.</summary>
        public long Received => manifest == null || operation == null ? 0 : (long)(Math.Clamp(progress, 0, 1) * manifest.size);

        /// <returns>The size of a bundle that has just been finished, else 0.</returns>
        public long Update(AssetManager assetManager, List<ManifestData> list, double now)
        {
            if (operation is { IsCompleted: false })
            {
                if (operation.Progress > progress) (progress, lastReceivedTime) = (operation.Progress, now);
                if (now - lastReceivedTime < StopTimeRetryThreshold) return 0;
                // Asked for again at once, the bundle would come over the same line that stands still.
                cancellationToken.Cancel();
                (cancellationToken, operation, nextAttemptTime) = (new CancellationToken(), null, now + SecondsBetweenAttempts);
            }
            else if (operation is { Success: true })
            {
                var size = manifest!.size;
                (state, manifest, operation, brokenAttempts) = (State.Idle, null, null, 0);
                return size;
            }
            else if (operation != null)
            {
                Fail(operation.Exception!, now);
                return 0;
            }
            Request(assetManager, list, now);
            return 0;
        }

        /// <summary>Lets go of the running request: a later download must not wait on its line.</summary>
        public void Cancel() => cancellationToken.Cancel();

        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"index:{index} name:{manifest?.nameWithSuffix} size:{manifest?.size} progress:{progress} lastReceiveTime:{lastReceivedTime}");

        void Fail(Exception error, double now)
        {
            if (error is InvalidDataException || progress > 0) brokenAttempts++;
            state = error is IOException ? State.IoException : brokenAttempts < MostBrokenAttempts ? State.Idle : State.OtherError;
            (operation, nextAttemptTime) = (null, now + SecondsBetweenAttempts);
        }

        void Request(AssetManager assetManager, List<ManifestData> list, double now)
        {
            if (manifest == null)
            {
                if (list.Count == 0) return;
                manifest = list[0];
                list.RemoveAt(0);
            }
            (state, operation, progress) = (State.Idle, null, 0);
            if (now < nextAttemptTime || BaseScene.instance?.networkLatencyWatcher.bad == true) return;
            try
            {
                operation = assetManager.CacheAssetBundleAsync(manifest.nameWithSuffix, cancellationToken);
                (state, lastReceivedTime) = (State.Busy, now);
            }
            catch (Exception error)
            {
                Debug.LogWarning(error.Message);
                state = error is IOException ? State.IoException : State.OtherError;
            }
        }
    }
}
