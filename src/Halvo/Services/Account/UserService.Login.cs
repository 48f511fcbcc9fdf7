using System;
using System.Collections.Generic;
using System.Collections;
using System.Globalization;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The steps of signing up and in, with what each of them leaves on this device.</summary>
public sealed partial class UserService
{
    /// <summary>What the server wants the player to be reminded of.</summary>
    public static event Action<List<LocalPushScheduleLargeData>>? LocalPushScheduled;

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
}
