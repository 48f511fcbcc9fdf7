using System;
using System.Collections.Generic;
using System.IO;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The account, from the first sign-up to the login, and the player's own state.</summary>
public sealed class UserService : HalvoServiceBase<UserService.Api>
{
    /// <summary>What the server wants the player to be reminded of.</summary>
    public static event Action<List<LocalPushScheduleLargeData>>? LocalPushScheduled;

    public enum Api
    {
        PreSignup, Signup, AcceptTermsOfService, Login, RemovePushToken, CheckDevice, Userinfo, Resume, MyProfile, Profile, Mypage,
        ChatMenuInfo, TransferInfo, TakeOver, StoryInfo, EditName, EditComment, UserStoneInfo,
    }

    public Operation<PreSignupResponse> PreSignup(string adId, CancellationToken? cancellationToken = null) =>
        Post<PreSignupResponse>(Api.PreSignup, "api/pre_signup", new PreSignupRequest(adId), cancellationToken);

    public Operation<SignupResponse> Signup(CancellationToken? cancellationToken = null) =>
        Post<SignupResponse>(Api.Signup, "api/signup", new SignupRequest(), cancellationToken);

    public Operation<AcceptTermsOfServiceResponse> AcceptTermsOfService(CancellationToken? cancellationToken = null) =>
        Post<AcceptTermsOfServiceResponse>(
            Api.AcceptTermsOfService, "api/accept_terms_of_service", new AcceptTermsOfServiceRequest(), cancellationToken);

    public Operation<LoginResponse> Login(CancellationToken? cancellationToken = null) =>
        Post<LoginResponse>(Api.Login, "api/login", new LoginRequest(), cancellationToken);

    public Operation<RemovePushTokenResponse> RemovePushToken(CancellationToken? cancellationToken = null) =>
        Post<RemovePushTokenResponse>(Api.RemovePushToken, "api/remove_push_token", new RemovePushTokenRequest(), cancellationToken);

    public Operation<CheckDeviceResponse> CheckDevice(CancellationToken? cancellationToken = null) =>
        Send<CheckDeviceResponse>(
            GetContext(HttpMethod.Get, "api/check_device", Api.CheckDevice)
                .AddSessionParameter("challenge").AddSessionParameter("response").AddSessionParameter("device_id").RequireChallenge(),
            cancellationToken);

    public Operation<UserinfoResponse> Userinfo(CancellationToken? cancellationToken = null) =>
        Get<UserinfoResponse>(Api.Userinfo, "api/userinfo", cancellationToken);

    /// <summary>Where the player left off: an open battle, a room, a quest.</summary>
    public Operation<ResumeResponse> Resume(CancellationToken? cancellationToken = null) =>
        Post<ResumeResponse>(Api.Resume, "api/resume", new ResumeRequest(), cancellationToken);

    public Operation<UserMyProfileResponse> MyProfile(CancellationToken? cancellationToken = null) =>
        Get<UserMyProfileResponse>(Api.MyProfile, "api/user/my_profile", cancellationToken);

    public Operation<UserProfileResponse> Profile(long userId, CancellationToken? cancellationToken = null) =>
        Get<UserProfileResponse>(Api.Profile, "api/user/profile", cancellationToken, ("user_id", userId));

    public Operation<MypageResponse> Mypage(IReadOnlyList<long> lastUsedCharacterIds, CancellationToken? cancellationToken = null) =>
        Post<MypageResponse>(Api.Mypage, "api/mypage", new MypageRequest(lastUsedCharacterIds), cancellationToken);

    public Operation<ChatMenuInfoResponse> ChatMenuInfo(CancellationToken? cancellationToken = null) =>
        Get<ChatMenuInfoResponse>(Api.ChatMenuInfo, "api/user/chat_menu_info", cancellationToken);

    public Operation<UserTransferInfoResponse> TransferInfo(CancellationToken? cancellationToken = null) =>
        Post<UserTransferInfoResponse>(Api.TransferInfo, "api/user/transfer_info", new TransferInfoRequest(), cancellationToken);

    public Operation<UserTakeOverResponse> TakeOver(string userCode, CancellationToken? cancellationToken = null) =>
        Post<UserTakeOverResponse>(Api.TakeOver, "api/user/take_over", new TakeOverRequest(userCode), cancellationToken);

    public Operation<UserStoryInfoResponse> StoryInfo(CancellationToken? cancellationToken = null) =>
        Post<UserStoryInfoResponse>(Api.StoryInfo, "api/user/story_info", new StoryInfoRequest(), cancellationToken);

    public Operation<UserEditNameResponse> EditName(string name, CancellationToken? cancellationToken = null) =>
        Post<UserEditNameResponse>(Api.EditName, "api/user/edit_name", new EditNameRequest(name), cancellationToken);

    public Operation<UserEditCommentResponse> EditComment(string comment, CancellationToken? cancellationToken = null) =>
        Post<UserEditCommentResponse>(Api.EditComment, "api/user/edit_comment", new EditCommentRequest(comment), cancellationToken);

    public Operation<UserStoneInfoResponse> UserStoneInfo(CancellationToken? cancellationToken = null) =>
        Get<UserStoneInfoResponse>(Api.UserStoneInfo, "api/user/user_stone_info", cancellationToken);

    // What this device keeps of the account.

    static string TokenFile => TextFileUtil.DocumentPath() + "/oc_token.dat";

    public static void SaveToken(string token)
    {
        Debug.Log("Tokenを保存します");
        TextFileUtil.WriteTextToCompressFile(TokenFile, token);
        ApplicationData.SessionData.Set("token", token);
    }

    /// <summary>An empty text when nobody has signed up here, or the file cannot be read any more.</summary>
    public static string LoadToken()
    {
        if (!File.Exists(TokenFile))
        {
            Debug.Log("Tokenがストレージに保存されていません");
            return "";
        }
        Debug.Log("Tokenをストレージから読み込みます");
        try
        {
            return TextFileUtil.ReadTextFromCompressFile(TokenFile);
        }
        catch (InvalidDataException e)
        {
            // The server knows this device and hands out a new one.
            Debug.LogWarning("Tokenファイルが破損しています: " + e.Message);
            return "";
        }
    }

    // The steps of signing up and in, with what each of them leaves on this device.

    public UserService()
    {
        OnReceived<UserinfoResponse>(Api.Userinfo, (_, answer) =>
        {
            if (answer != null) MyUserData.Instance = answer;
        });
        OnReceived<PreSignupResponse>(Api.PreSignup, (_, answer) =>
        {
            if (answer is { isRegistered: true, token: { } token }) SaveToken(token);
        });
        OnReceived<MypageResponse>(Api.Mypage, (_, answer) =>
        {
            if (answer != null) LocalPushScheduled?.Invoke(answer.localPushSchedules);
        });
    }

    public enum CheckDeviceStatus { Registered = 0, NotRegistered = 1 }

    public Operation<CheckDeviceStatus> CheckDeviceImpl() => CheckDevice()
        .Select(call => call.Result.isRegisterable ? CheckDeviceStatus.NotRegistered : CheckDeviceStatus.Registered);

    /// <summary>Makes a new account and keeps its token.</summary>
    public Operation SignupImpl() => Signup().ContinueWith(call => SaveToken(call.Result.token));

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
