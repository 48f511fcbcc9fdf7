/*
 * Answers used around start-up: service endpoints, required versions, feature switches, ping, name
 * check and reports. They are plain holders, so comparing versions and acting on the switches is
 * left to the callers.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class EndpointResponse
{
    public string api { get; set; }
    public string ws { get; set; }
}

public class RequiredVersionResponse
{
    public string requiredVersion { get; set; }
    public string latestVersion { get; set; }
    public string appleGuardVersion { get; set; }
    public string cdnBaseUrl { get; set; }
    public int clientDataVersion { get; set; }
    public int assetbundleVersion { get; set; }
    /// <summary>
    /// Kept in 64 bits, unlike the version numbers above.
    /// </summary>
    public long wifiTrafficThreshold { get; set; }
    public string beginningTimeOfDate { get; set; }
    public List<FeatureSwitchData> featureSwitches { get; set; }
}

/// <summary>
/// Repeats the first four strings of RequiredVersionResponse without sharing a base type, so a
/// change to one does not reach the other.
/// </summary>
public class RequiredVersionJsonResponse
{
    public string requiredVersion { get; set; }
    public string latestVersion { get; set; }
    public string appleGuardVersion { get; set; }
    public string cdnBaseUrl { get; set; }
}

public class FeatureSwitchData
{
    public int featureType { get; set; }
    /// <summary>
    /// A number rather than a bool, so callers have to compare it explicitly.
    /// </summary>
    public int enable { get; set; }
}

public class PingResponse
{
    public long tick { get; set; }
}

public class ValidateNameResponse
{
    public bool isValidUserName { get; set; }
}

public class ErrorReportResponse;

public class InquiryPostResponse;
