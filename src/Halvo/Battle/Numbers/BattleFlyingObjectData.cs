namespace Halvo;

/// <param name="waitForReleaseNext">Seconds after the entrance until the next in the queue may start.</param>
public record BattleFlyingObjectData(float waitForReleaseNext);

public sealed record BattleFlyingNumberData(int amount, bool isCritical, bool isDamage, bool isWaitPrevious) : BattleFlyingObjectData(0);

public sealed record BattleFlyingCounterData(int count, float offsetY, float wait, bool isUp, float waitForReleaseNext)
    : BattleFlyingTextData("", offsetY, wait, isUp, waitForReleaseNext);

public sealed record BattleFlyingAdditionalAttackNumberData(int number, bool isToLeftTrueOrToRightFalse) : BattleFlyingObjectData(0)
{
    public string text { get; } = $"<color=red>+{number}</color>";
}

/// <param name="damageCount">How many hits the sum will have in the end.</param>
public sealed record BattleFlyingAdditionNumberData(BattleAdditionNumberIdetifier identifier, int amount, bool isCritical, bool isColorfulNumber, int damageCount)
    : BattleFlyingObjectData(0);
