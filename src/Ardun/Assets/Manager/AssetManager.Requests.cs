/*
 * Takes requests by address and sees to it that one asset is not loaded twice at the same time.
 * Each request first passes the AssetsLoading handlers, which may change the address, and only
 * then is the address parsed. A single request is answered from GlobalAssetTable, joins a load
 * listed in Running, or starts LoadAssetAsyncInternal and lists it there. Requests for several
 * assets start a coroutine of their own. Report tells the outcome to the events.
 */
using System;
using System.Collections.Generic;
using System.Collections.Specialized;
using System.Linq;
using Engine;

namespace Ardun.Assets;

public partial class AssetManager
{
    /// <summary>
    /// Compared with Uri.Scheme, which is in lower case whatever the caller wrote, so this has to
    /// stay in lower case.
    /// </summary>
    const string Resources = "resources";

    /// <summary>Loads one asset. If there is none, the operation succeeds and its result is null.</summary>
    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(Uri assetUri, CancellationToken? token = null) where TAsset : EngineObject
    {
        ArgumentNullException.ThrowIfNull(assetUri);
        token ??= CancellationToken.None;
        if (token.IsCancellationRequested) return Operation<Asset<TAsset>>.Canceled;
        EnsureInitialized();
        // Returns before Report is reached, so a refusal shows in the operation but does not raise
        // AssetsFailed.
        if (Refuse(ref assetUri, typeof(TAsset)) is { } refusal) return Operation<Asset<TAsset>>.Fault(refusal);
        // Must follow Refuse, since a handler may have put another address in place.
        var parameters = Helpers.ParseFormString(assetUri.Fragment);
        return Load<TAsset>(assetUri, parameters, NameOf(assetUri, parameters, typeof(TAsset)), token);
    }

    /// <summary>Loads everything that the address names: listed assets, the parts of a sheet, a folder that ends in "/", or a whole bundle.</summary>
    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(Uri assetUri, CancellationToken? token = null) where TAsset : EngineObject
    {
        ArgumentNullException.ThrowIfNull(assetUri);
        token ??= CancellationToken.None;
        if (token.IsCancellationRequested) return Operation<Asset<TAsset>[]>.Canceled;
        EnsureInitialized();
        if (Refuse(ref assetUri, typeof(TAsset)) is { } refusal) return Operation<Asset<TAsset>[]>.Fault(refusal);
        var loading = OptionsOf(Helpers.ParseFormString(assetUri.Fragment));
        loading.LoadMultiple = true;
        AddTargets(loading, assetUri, typeof(TAsset));
        var operation = ScriptRunner.Run<Asset<TAsset>[]>(LoadAssetAsyncInternal<TAsset>(assetUri, loading, token), token);
        Report(operation, assetUri, typeof(TAsset), () => operation.Result);
        // The coroutine reads these options until it ends, so they may not be given back earlier.
        operation.OnCompleted((Operation _) => loading.Return());
        return operation;
    }

    /// <summary>
    /// Join calls this again if the load it waited for brought nothing usable, so each call looks
    /// at the table and at Running afresh.
    /// </summary>
    Operation<Asset<TAsset>> Load<TAsset>(Uri uri, NameValueCollection parameters, AssetName name, CancellationToken token) where TAsset : EngineObject
    {
        Operation<Asset<TAsset>> operation;
        // An asset that is already loaded gets one more use and a completed operation, without a
        // coroutine.
        if (GlobalAssetTable.TryAddRef(name))
        {
            operation = Operation<Asset<TAsset>>.Complete(new Asset<TAsset>(name, HasOptions(Options.AutoMemoryManagement)));
            Report(operation, uri, typeof(TAsset), () => [operation.Result]);
            return operation;
        }
        if (Running.TryGetValue(name.fullName, out var running))
        {
            // The cast holds only as long as requests with the same fullName ask for the same
            // TAsset; NameOf puts the type into the name.
            operation = Join((Operation<Asset<TAsset>>)running, () => Load<TAsset>(uri, parameters, name, token), token);
            Report(operation, uri, typeof(TAsset), () => [operation.Result]);
            return operation;
        }
        var loading = OptionsOf(parameters);
        // The coroutine records its find under this name, which makes the TryAddRef above succeed
        // for later requests.
        loading.TargetAssets.Add(name);
        operation = ScriptRunner.Run<Asset<TAsset>>(LoadAssetAsyncInternal<TAsset>(uri, loading, token), token);
        // A load that has already ended within Run leaves nothing to wait for and is not listed.
        if (!operation.IsCompleted) Running.Add(name.fullName, operation);
        // Registered before the operation is handed out. Join counts on this entry being gone when
        // it loads again, otherwise it would meet the ended load once more.
        operation.OnCompleted((Operation _) =>
        {
            loading.Return();
            // After an engine reset has cleared Running, a newer load may be listed under the same
            // name. Comparing the operations leaves that entry in place.
            if (Running.GetValueOrDefault(name.fullName) == operation) Running.Remove(name.fullName);
        });
        Report(operation, uri, typeof(TAsset), () => [operation.Result]);
        return operation;
    }

    /// <summary>Waits for somebody else's load. If that one has left without the asset, the load begins again: a closing screen must not take the picture from others.</summary>
    static Operation<Asset<TAsset>> Join<TAsset>(Operation<Asset<TAsset>> running, Func<Operation<Asset<TAsset>>> loadAgain, CancellationToken token) where TAsset : EngineObject
    {
        var source = new OperationCompletionSource<Asset<TAsset>>();
        // The waiting request gets an operation of its own, so its outcome can differ from that of
        // the load it waits for.
        running.OnCompleted(Pass);
        return source.Operation;

        // Five outcomes in a fixed order: own cancellation, the other's error, nothing found, a
        // live asset to duplicate, and otherwise a new load. Example: A and B want one picture and
        // A is canceled. B then sees neither a fault nor a success and loads the picture itself.
        void Pass(Operation<Asset<TAsset>> load)
        {
            // Looked at first, so that a request that has been given up does not take a handle
            // nobody would release.
            if (token.IsCancellationRequested) source.SetException(new OperationCanceledException());
            else if (load.Status == OperationStatus.Faulted) source.SetException(load.Exception!);
            else if (load.Success && load.Result is null) source.SetResult(null!);
            else if (load.Success && load.Result.IsAlive) source.SetResult(load.Result.Duplicate());
            else loadAgain().OnCompleted(Hand);
        }

        // The second load was made for this request alone, so its handle is passed on without a
        // duplicate.
        void Hand(Operation<Asset<TAsset>> load)
        {
            if (load.Success) source.SetResult(load.Result);
            else source.SetException(load.Exception!);
        }
    }

    /// <summary>Lets handlers change the address. An error if one of them has failed or refused.</summary>
    Exception? Refuse(ref Uri uri, Type type)
    {
        if (AssetsLoading == null) return null;
        var arguments = new AssetLoadingEventArgs(uri, type);
        try
        {
            AssetsLoading(this, arguments);
        }
        catch (Exception error)
        {
            // An exception from a handler becomes the result of the request; the caller's address
            // is left unchanged.
            return error;
        }
        uri = arguments.Uri;
        return arguments.Cancel ? new OperationCanceledException() : null;
    }

    /// <summary>
    /// Tells the events how an operation ended; a canceled one raises neither. The assets come
    /// through a function because the result does not exist yet when this is called.
    /// </summary>
    void Report(Operation operation, Uri uri, Type type, Func<Asset?[]> getAssets)
    {
        // Decided when the request is made: if nobody listens to either event by then, handlers
        // added during the load are not told about it.
        if (AssetsLoaded == null && AssetsFailed == null) return;
        operation.OnCompleted(_ =>
        {
            try
            {
                if (operation.Status == OperationStatus.Faulted) AssetsFailed?.Invoke(this, new AssetFailedEventArgs(uri, type, operation.Exception!));
                else if (operation.Success) AssetsLoaded?.Invoke(this, new AssetLoadedEventArgs(uri, type, getAssets()));
            }
            catch (Exception error)
            {
                // A failing handler is only logged, so it cannot disturb the others who wait for
                // the operation.
                Debug.LogException(error);
            }
        });
    }

    /// <summary>
    /// A switch in the address goes before the manager's option, so an address can ask for
    /// asynchronous loading even under ForceSynchronousLoading.
    /// </summary>
    LoadingOptions OptionsOf(NameValueCollection parameters)
    {
        var loading = LoadingOptions.Obtain();
        loading.AsyncLoading = Switch(parameters, Helpers.UriParameterAsync) ?? !HasOptions(Options.ForceSynchronousLoading);
        loading.CacheAssetBundle = Switch(parameters, Helpers.UriParameterCache) ?? HasOptions(Options.CacheAssetBundles);
        return loading;
    }

    /// <summary>
    /// The last readable value counts and unreadable ones are passed over: "true", "x", "false"
    /// gives false, and "true", "x" gives true. Null means that the address does not say, and the
    /// caller falls back to its own option.
    /// </summary>
    static bool? Switch(NameValueCollection parameters, string key) =>
        (parameters.GetValues(key) ?? []).Select(text => bool.TryParse(text, out var value) ? value : (bool?)null).LastOrDefault(value => value != null);
}
