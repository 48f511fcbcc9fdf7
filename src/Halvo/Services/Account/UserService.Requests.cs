using System.Collections.Generic;
using Ardun.Data;
using Engine;

namespace Halvo.Models.Service;

public sealed partial class UserService
{
    public sealed record PreSignupRequest(string adId) : ChallengeRequest
    {
        [JsonKey] public int osType => ApplicationData.SessionData.GetOrDefault<int>("os_type");

        [JsonKey] public string uuid => SessionText("uuid");
    }

    public sealed record SignupRequest : ChallengeRequest
    {
        [JsonKey] public string uuid => SessionText("uuid");

        [JsonKey] public string? deviceId => SessionText("device_id");
    }

    public sealed record AcceptTermsOfServiceRequest : ChallengeRequest
    {
        [JsonKey] public string token => SessionText("token");
    }

    public sealed record LoginRequest : ChallengeRequest
    {
        [JsonKey] public int appVersion => ApplicationData.SessionData.GetOrDefault<int>("app_version");

        [JsonKey] public string token => SessionText("token");

        [JsonKey] public int osType => ApplicationData.SessionData.GetOrDefault<int>("os_type");

        [JsonKey] public string? advertisingId => SessionText("advertising_id");

        [JsonKey] public bool advertisingTrackingEnabled => ApplicationData.SessionData.GetOrDefault<bool>("advertising_tracking_enabled");
    }

    public sealed record RemovePushTokenRequest : ChallengeRequest
    {
        [JsonKey] public int osType => ApplicationData.SessionData.GetOrDefault<int>("os_type");

        [JsonKey] public string token => SessionText("token");
    }

    public sealed record ResumeRequest : SessionRequest;

    public sealed record MypageRequest(IReadOnlyList<long> lastUsedCharacterIds) : SessionRequest;

    public sealed record TransferInfoRequest : SessionRequest;

    public sealed record TakeOverRequest(string userCode) : ChallengeRequest;

    public sealed record StoryInfoRequest : SessionRequest;

    public sealed record EditNameRequest(string name) : SessionRequest;

    public sealed record EditCommentRequest(string comment) : SessionRequest;
}
