using System;
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

/// <summary>
/// Takes the game from a cold start to where it can sign up or log in: addresses, versions, documents, login check.
/// Stepped every frame; screens wait on it and read what it has found.
/// </summary>
public sealed partial class BootManager
{
    readonly RootService rootService = Services.Get<RootService>();
    readonly MasterDataDocument masterData = new();
    readonly BundleListDocument bundleList = new();
    Operation<EndpointResponse>? endpoint;
    Operation<RequiredVersionResponse>? requiredVersion;
    Operation<PreSignupResult>? checkLogin;
    CancellationToken? requestToken;

    /// <summary>Grows with every reset: what an earlier run still reports is ignored.</summary>
    int run;

    public enum PreSignupResult { Error = 0, ShouldInvokeSignIn = 1, ShouldInvokeSignUp = 2 }

    /// <summary>The end of one step is the start of the next.</summary>
    public enum State
    {
        None = 0,
        EndpointInvoked = 1,
        EndpointFailed = 2,
        EndpointFinished = 3,
        RequiredVersionInvoked = 3,
        RequiredVersionFailed = 4,
        RequiredVersionFinished = 5,
        CheckApplicationVersionInvoked = 5,
        CheckApplicationVersionFailed = 6,
        CheckApplicationVersionFinished = 7,
        CheckLoginInvoked = 7,
        CheckLoginFailed = 8,
        CheckLoginFinished = 9,
        Completed = 9,
    }

    public State state { get; set; }

    /// <summary>Empty until the boot is complete.</summary>
    public PreSignupResult? preSignupResult { get; private set; }

    public Operation? masterDataLoadingOperation { get; private set; }

    public Operation? assetBundleLoadingOperation { get; private set; }

    public bool failed => state is State.EndpointFailed or State.RequiredVersionFailed or State.CheckApplicationVersionFailed or State.CheckLoginFailed;

    public bool isMasterDataLoaded => masterDataLoadingOperation is { IsCompleted: true };

    public bool isAssetBundleLoaded => assetBundleLoadingOperation is { IsCompleted: true };

    public Exception? exception => state switch
    {
        State.EndpointFailed => endpoint?.Exception,
        State.RequiredVersionFailed => requiredVersion?.Exception,
        _ => null,
    };

    /// <summary>This program is too old for the server.</summary>
    public bool mustUpdate { get; private set; }

    /// <summary>The boot waits until the player has read a notice.</summary>
    public bool isAskingPlayer { get; private set; }

    /// <summary>The servers are closed: the central error handling shows their notice.</summary>
    public bool isInMaintenance => endpoint?.Exception is MaintenanceException || requiredVersion?.Exception is MaintenanceException || checkLogin?.Exception is MaintenanceException;

    public bool IsReached(State refState) => state >= refState;

    public void Update()
    {
        switch (state)
        {
            case State.None when Config.isServerKnown:
                endpoint = rootService.Endpoint(Const.GetVersionString(), requestToken = new CancellationToken());
                state = State.EndpointInvoked;
                break;
            case State.EndpointInvoked when endpoint!.IsCompleted:
                if (endpoint.Success) RequestVersions();
                else state = State.EndpointFailed;
                break;
            case State.RequiredVersionInvoked when requiredVersion!.IsCompleted:
                if (requiredVersion.Success) OnVersionsKnown(requiredVersion.Result);
                else state = State.RequiredVersionFailed;
                break;
            case State.CheckLoginInvoked when checkLogin!.IsCompleted:
                if (checkLogin.Success) preSignupResult = checkLogin.Result;
                state = checkLogin.Success ? State.Completed : State.CheckLoginFailed;
                break;
        }
    }

    /// <summary>Ends when the state is reached or the boot has failed; never fails itself.</summary>
    public Operation WaitForBootProgress(State refState)
    {
        return ScriptRunner.Run(Wait());

        IEnumerator Wait()
        {
            while (!IsReached(refState) && !failed) yield return null;
        }
    }

    /// <summary>Ends when both documents have come or cannot come, or the boot has failed.</summary>
    public Operation WaitForMasterData()
    {
        return ScriptRunner.Run(Wait());

        IEnumerator Wait()
        {
            while (!(isMasterDataLoaded && isAssetBundleLoaded) && !failed) yield return null;
        }
    }

    /// <summary>A downloaded document is being written. Nobody may delete files in that frame.</summary>
    public bool isStoring => !(masterData.Storing.IsCompleted && bundleList.Storing.IsCompleted);

    /// <summary>The next step begins anew.</summary>
    public void Reset()
    {
        run++;
        if (state is State.EndpointInvoked or State.RequiredVersionInvoked) requestToken?.Cancel();
        state = State.None;
        preSignupResult = null;
        mustUpdate = isAskingPlayer = false;
        endpoint = null;
        requiredVersion = null;
        checkLogin = null;
        requestToken = null;
        masterDataLoadingOperation = assetBundleLoadingOperation = null;
        InvalidateCache();
    }

    /// <summary>The documents are loaded again by the next run.</summary>
    public void InvalidateCache()
    {
        masterData.Forget();
        bundleList.Forget();
    }

    void RequestVersions()
    {
        requiredVersion = rootService.RequiredVersion(requestToken = new CancellationToken());
        state = State.RequiredVersionInvoked;
    }

    void OnVersionsKnown(RequiredVersionResponse response)
    {
        masterDataLoadingOperation = masterData.Load(response.clientDataVersion);
        HalvoAssetBundleManifest.Instance.SetAssetBundleVersion(response.assetbundleVersion);
        assetBundleLoadingOperation = bundleList.Load(response.assetbundleVersion);
        MasterData.featureSwitches = response.featureSwitches;
        BaseScene.instance?.InitFeatureSwitch();
        state = State.CheckApplicationVersionInvoked;
        CheckApplicationVersion(response);
    }
}
