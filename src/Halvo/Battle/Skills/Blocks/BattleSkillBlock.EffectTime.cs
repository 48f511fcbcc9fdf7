namespace Halvo;

public abstract partial class BattleSkillBlock
{
    /// <summary>Of several effects: the seconds until the last one has begun, and until the last one has ended.</summary>
    public readonly record struct EffectTime(float longestDuration, float longestDelay);
}
