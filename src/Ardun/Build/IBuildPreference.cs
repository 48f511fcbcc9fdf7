namespace Ardun.Build;

/// <summary>What is fixed when an application is built; the phones' options count only there.</summary>
public interface IBuildPreference
{
    string bundleVersion { get; }

    string buildSignature { get; }

    ApiCompatibilityLevel apiCompatibilityLevel { get; }

    int skipScenesCount { get; set; }

    string androidBundleVersionCode { get; set; }

    bool androidUseAPKExpansionFiles { get; set; }

    bool androidUseObbCheckScene { get; }

    string iOSTargetOSVersionString { get; }

    iOSSdkVersion iOSSdkVersion { get; }
}
