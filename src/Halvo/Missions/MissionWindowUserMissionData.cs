using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One mission, and whether the player has seen it.</summary>
public sealed class MissionWindowUserMissionData(MissionWindow.TabType tabType, UserMissionData userMissionData, MissionData missionData, bool isNew, MissionWindowState state)
{
    public MissionWindow.TabType tabType { get; } = tabType;

    public UserMissionData userMissionData { get; } = userMissionData;

    public MissionData missionData { get; } = missionData;

    public ProductDataWithAmount rewardData { get; } = missionData.GetRewardProductData();

    /// <summary>All that the mission brings; the first is <see cref="rewardData"/>.</summary>
    public List<ProductDataWithAmount> rewardDatas { get; } = missionData.products is { Count: > 0 } products
        ? [.. products.Select(static reward => new ProductDataWithAmount(reward.productType, reward.productNumber, reward.amount, reward.productParameters))]
        : [missionData.GetRewardProductData()];

    public bool isNew { get; private set; } = isNew;

    public bool isCompleted => userMissionData.status == Mission.Status.Completed;

    /// <summary>Until then it can be done or, once it is, received.</summary>
    public DateTime? limit => isCompleted ? userMissionData.rewardExpiresAt : userMissionData.missionExpiresAt;

    public void SetRead()
    {
        if (!isNew) return;
        isNew = false;
        state.SetUserMissionId(tabType, userMissionData.id);
    }
}
