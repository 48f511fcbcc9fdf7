using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public static class MyPageResponseExt
{
    /// <summary>The war is on, and the player may join it.</summary>
    public static bool HasFactionNotice(this MypageResponse? response, DateTime now) => IsWarOn(response?.currentPhase, now);

    public static bool HasFactionNotice(this MapInfoResponse? response, DateTime now) => IsWarOn(response?.currentPhase, now);

    /// <summary>Whoever leaves the game open overnight finds the new day's war, not yesterday's.</summary>
    public static void UpdatePhase(this MypageResponse home, DateTime now) => home.currentPhase = PhaseAt(home.phases, now) ?? home.currentPhase;

    public static void UpdatePhase(this MapInfoResponse map, DateTime now) => map.currentPhase = PhaseAt(map.phases, now) ?? map.currentPhase;

    static PhaseData? PhaseAt(List<PhaseData>? phases, DateTime now) => phases == null ? null : PhaseData.GetOpenPhaseData(phases, now);

    static bool IsWarOn(PhaseData? phase, DateTime now) => phase?.IsOpenPeriod(now) == true && TutorialUtil.GetIsAllCleared();
}
