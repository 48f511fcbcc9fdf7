using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The way to practice, for those who have left the lowest steps behind.</summary>
public sealed class ArenaPracticeButton : Component, IUiComponent
{
    static readonly Color lockedTint = new(0.5f, 0.5f, 0.5f);

    [Layout] PlateButton practicePlate = null!;
    [Layout] ColorTintGroup practiceTint = null!;
    [Layout] SceneObject practiceLock = null!;
    [Layout] Text practiceCondition = null!;

    public bool isLocked { get; private set; }

    public void Setup(UserArenaRankData rank)
    {
        var (code, number) = ((User.ArenaRankCode)MasterData.Constant.ARENA_EXHIBITION_UNLOCK_ARENA_RANK_CODE, MasterData.Constant.ARENA_EXHIBITION_UNLOCK_ARENA_RANK_NO);
        practiceLock.Active = isLocked = rank.rankCode < code || rank.rankCode == code && rank.rankNo > number;
        practicePlate.sign = isLocked ? "lock" : "arena";
        practiceTint.tintColor = isLocked ? lockedTint : Color.White;
        practiceCondition.Value = $"ランク{code.ToString()[^1]}{number}で開放";
    }
}
