using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The present of one day in the strip. It remembers its marks while it is out of sight.</summary>
public sealed class LoginBonusRewardItemData(SceneObject itemPrefab, LoginBonusData loginBonusData, LoginBonusCumulativeData reward, Action onTap) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public LoginBonusData loginBonusData { get; } = loginBonusData;

    public LoginBonusCumulativeData reward { get; } = reward;

    public ProductDataWithAmount product { get; } = reward.GetProductData();

    public Action onTap { get; } = onTap;

    public bool isRewardReceived { get; set; } = reward.status == LoginBonus.AcquireStatus.Acquired;

    public bool isNextReward { get; set; }
}
