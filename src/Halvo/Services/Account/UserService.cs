using System.Collections.Generic;
using Ardun;
using Ardun.Net.Http;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The account, from the first sign-up to the login, and the player's own state.</summary>
public sealed partial class UserService : HalvoServiceBase<UserService.Api>
{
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
}
