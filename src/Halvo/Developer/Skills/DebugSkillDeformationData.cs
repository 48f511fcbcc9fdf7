namespace Halvo;

/// <summary>Under which conditions a skill is tried.</summary>
public record struct DebugSkillDeformationData(IntVector2 performerPosition, IntVector2 targetablePosition)
{
    public DebugSkillDeformationData(int performerX, int performerY, int targetX, int targetY) : this(new IntVector2(performerX, performerY), new IntVector2(targetX, targetY)) { }

    public enum TargetMode { Single = 0, Multiple = 1, Zero = 2 }

    /// <summary>What flies up over those who are hit.</summary>
    public enum FlyObjectMode { None = 0, Number = 1, Effect = 2, All = 3 }

    public enum SkillValueMode { None = 0, Light = 1, Middle = 2, Hard = 3 }

    /// <summary>Somebody takes the hit in the target's place.</summary>
    public bool cover { get; set; }

    public bool knockBack { get; set; }

    public bool KnockOut { get; set; }

    public bool additionalAttack { get; set; }

    public bool damageReduced { get; set; }

    /// <summary>The performer stands beside his target, wherever his own place is.</summary>
    public bool nearToTarget { get; set; }

    public bool isCameraShake { get; set; }

    public TargetMode targetMode { get; set; }

    public FlyObjectMode flyObjectMode { get; set; }

    public SkillValueMode skillValueMode { get; set; } = SkillValueMode.Light;

    public void SetTargetablePosition(int x, int y) => targetablePosition = new IntVector2(x, y);

    public void SetPerformerPosition(int x, int y) => performerPosition = new IntVector2(x, y);

    public readonly bool isEqual(DebugSkillDeformationData other) => this == other;
}
