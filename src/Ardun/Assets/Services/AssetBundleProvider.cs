/*
 * Downloads bundles through the engine, either only into the cache or also opened for use. The
 * public overloads turn a version into a hash and, unless the token is already canceled, run
 * DownloadAssetBundleAsync, whose skipLoading flag separates the two uses. Derived classes supply
 * the failure text and may replace the cache controller or count the received bytes.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Net;
using Engine;

namespace Ardun.Assets;

/// <summary>Downloads through the engine. What differs between libraries is the cache's controller and what is said after a failure.</summary>
public abstract class AssetBundleProvider : IAssetBundleProvider
{
    IAssetBundleCacheController? cache;

    /// <summary>
    /// Deletion and expiration per bundle are left out, in line with the controller made by
    /// MakeCache, which throws for both.
    /// </summary>
    public AssetBundleProviderCapabilities Capabilities => AssetBundleProviderCapabilities.LzmaDecompression | AssetBundleProviderCapabilities.HashComparison
        | AssetBundleProviderCapabilities.VersionNumberComparison | AssetBundleProviderCapabilities.DownloadValidation | AssetBundleProviderCapabilities.DownloadProgress;

    /// <summary>
    /// Made on first use and then kept. Calling the virtual MakeCache from a constructor instead
    /// would run an override before its own class is set up.
    /// </summary>
    public IAssetBundleCacheController Cache => cache ??= MakeCache();

    /// <summary>Sent with every download.</summary>
    public IDictionary<string, string> DefaultRequestHeaders { get; } = new Dictionary<string, string>();

    public Operation CacheAssetBundleAsync(Uri uri, uint crc, uint version, CancellationToken? token = null) => CacheAssetBundleAsync(uri, crc, new Hash128(version), token);

    public Operation CacheAssetBundleAsync(Uri uri, uint crc, Hash128 hash, CancellationToken? token = null) => token is { IsCancellationRequested: true }
        ? Operation.Canceled
        : ScriptRunner.Run(DownloadAssetBundleAsync(uri, hash, crc, skipLoading: true), token ?? CancellationToken.None);

    public Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, CancellationToken? token = null) => LoadAssetBundleAsync(uri, crc, default(Hash128), token);

    public Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, uint version, CancellationToken? token = null) => LoadAssetBundleAsync(uri, crc, new Hash128(version), token);

    public Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, Hash128 hash, CancellationToken? token = null) => token is { IsCancellationRequested: true }
        ? Operation<Bundle>.Canceled
        : ScriptRunner.Run<Bundle>(DownloadAssetBundleAsync(uri, hash, crc, skipLoading: false), token ?? CancellationToken.None);

    protected virtual IAssetBundleCacheController MakeCache() => new AssetBundleCacheController();

    protected abstract string FailureText(string address, string reason);

    /// <summary>Told once a frame how much more has arrived.</summary>
    protected virtual void OnReceived(long bytes)
    {
    }

    /// <summary>
    /// Polls the engine once per step until it is done, then throws, ends or yields the bundle. The
    /// finally block cleans up on each of these ways and also when the coroutine is dropped
    /// halfway.
    /// </summary>
    IEnumerator DownloadAssetBundleAsync(Uri uri, Hash128 key, uint crc, bool skipLoading)
    {
        // The headers are copied, so a change to DefaultRequestHeaders during the download does
        // not reach a request under way.
        var request = new BundleDownload(uri.AbsoluteUri, key, crc, DefaultRequestHeaders.Count == 0 ? null : new Dictionary<string, string>(DefaultRequestHeaders), open: !skipLoading);
        var isDelivered = false;
        try
        {
            var previous = 0L;
            while (true)
            {
                // Done is read before Received. The other way round, bytes arriving between the
                // two reads could be missed in the last step.
                var isDone = request.Done;
                var received = request.Received;
                // Only the difference is passed on: totals of 100, 250 and 250 are told as 100,
                // 150 and 0.
                OnReceived(received - previous);
                previous = received;
                if (isDone) break;
                yield return Operation.ReportProgress(request.Progress);
            }
            if (request.Error != null) throw Failure(request);
            if (skipLoading) yield break;
            // Set before the yield, because from there on the bundle belongs to the receiver and
            // the finally block must not unload it, even if the coroutine is not resumed.
            isDelivered = true;
            yield return request.Bundle;
        }
        finally
        {
            request.Dispose();
            // Covers errors, cancellation and downloads for the cache only, where nobody would
            // take over a bundle that did get opened.
            if (!isDelivered) request.Bundle?.Unload(destroyAssets: true);
        }
    }

    /// <summary>
    /// The type of the exception tells the cause: IOException for storage, InvalidDataException for
    /// damaged content, WebException for the rest. Storage is tested first and wins if both apply.
    /// </summary>
    Exception Failure(BundleDownload request)
    {
        var text = FailureText(request.Address, request.Error!);
        if (request.StorageError != null) return new IOException(text, request.StorageError);
        return request.IsDamaged ? new InvalidDataException(text) : new WebException(text);
    }
}
