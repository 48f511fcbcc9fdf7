namespace Halvo;

/// <summary>How a blow shows on whoever takes it. Fake ones come before the last blow of several.</summary>
public enum SkillMotionImpactType
{
    FakeAttack = 0, Attack = 1, FakePositive = 2, Positive = 3, FakeNegative = 4, Negative = 5, AdditionalAttack = 6, SelfDamage = 7
}
