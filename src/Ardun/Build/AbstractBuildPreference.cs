/*
 * Supplies defaults for every build option, so a derived class states only its differences. Three
 * options, the skipped scene count, the Android version code and the expansion file flag, stay
 * writable later; the others are fixed once the object is constructed.
 */
namespace Ardun.Build;

/// <summary>The constructor of a derived class sets what differs from this.</summary>
public abstract class AbstractBuildPreference : IBuildPreference
{
    public string bundleVersion { get; protected init; } = "";

    public string buildSignature { get; protected init; } = "";

    public ApiCompatibilityLevel apiCompatibilityLevel { get; protected init; } = ApiCompatibilityLevel.Reduced;

    public int skipScenesCount { get; set; }

    public string androidBundleVersionCode { get; set; } = "";

    public bool androidUseAPKExpansionFiles { get; set; }

    public bool androidUseObbCheckScene { get; protected init; }

    public string iOSTargetOSVersionString { get; protected init; } = "9.0";

    public iOSSdkVersion iOSSdkVersion { get; protected init; } = iOSSdkVersion.DeviceSDK;
}
