using System;
using Halvo.Models.Data;

namespace Halvo;

public static class MyPageResponseExt
{
    /// <summary>The war is on, and the player may join it.</summary>
    public static bool HasFactionNotice(this MypageResponse? response, DateTime now) => IsWarOn(response?.currentPhase, now);

    public static bool HasFactionNotice(this MapInfoResponse? response, DateTime now) => IsWarOn(response?.currentPhase, now);

    static bool IsWarOn(PhaseData? phase, DateTime now) => phase?.IsOpenPeriod(now) == true && TutorialUtil.GetIsAllCleared();
}
