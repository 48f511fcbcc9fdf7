/*
 * Turns the raw text of a skill effect into settled values for its timing, place, flight and
 * looping. The constructor works in order: bone and gravity come first because both targeting
 * modes are built from them, and the tween comes before the loops because automatic looping
 * depends on it. Afterwards SetSelfTargetingMode switches bone and gravity between the two
 * prepared pairs. Reset returns to the pair for other targets and makes the base class's delay
 * start over.
 */
using System;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>An effect of a skill: at which moment of the performance it comes, for whom, where it is attached and how it flies.</summary>
public sealed class BattleSkillEffectData : BattleEffectData
{
    /// <summary>
    /// What the data asks for; the public isPenetration also demands a straight flight.
    /// </summary>
    readonly bool _isPenetration;
    readonly (string Bone, float Gravity) _ifOtherTargeting;
    readonly (string Bone, float Gravity) _ifSelfTargeting;

    public BattleSkillEffectData(BattleSkillEffectDataInternal data) : base(data)
    {
        (state, spineEvent, trigger, range) = ((SkillState)data.state, data.spineEvent ?? "", (TriggerType)data.trigger, (RoleRangeType)data.range);
        (layer, bone) = ((LayerType)data.layer, data.bone ?? "");
        // A named bone wins over whatever spawnPos the data gives.
        spawnPos = bone.Length > 0 ? PositionType.Bone : (PositionType)data.spawnPos;
        (isTracking, isAutoRotation, _isPenetration) = (data.isTracking, data.isAutoRotation, data.isPenetration);
        (moveSpeed, moveDuration, moveAcceleration, moveDumping) = (data.moveSpeed, data.moveDuration, data.moveAcceleration, data.moveDumping);
        // Things fall, whatever sign the text has.
        moveGravity = -Math.Abs(data.moveGravity);
        // Values under 1e-6 become exactly 0, so that the plain comparison below does not take a
        // trace such as 1e-7 for a movement.
        moveRelativeSquareX = IsZero(data.moveRelativeSquareX) ? 0 : data.moveRelativeSquareX;
        moveRelativeSquareY = IsZero(data.moveRelativeSquareY) ? 0 : data.moveRelativeSquareY;
        isMoveRelativelySquare = moveRelativeSquareX != 0 || moveRelativeSquareY != 0;
        _ifOtherTargeting = (bone, moveGravity);
        // An empty bone or a gravity near 0 falls back to the usual one: gravity 4 with no own
        // value gives -4 in both modes, while an own value of 3 gives -3 here.
        _ifSelfTargeting = (string.IsNullOrEmpty(data.boneIfSelfTargeting) ? bone : data.boneIfSelfTargeting,
            IsZero(data.moveGravityIfSelfTargeting) ? moveGravity : -Math.Abs(data.moveGravityIfSelfTargeting));
        tween = (TweenType)data.tween;
        // A default tween that moves and also accelerates or falls becomes Horizontal, and so
        // loops under Auto. Speed 5 with gravity 2 does; speed 5 alone stays Default.
        if (tween == TweenType.Default && (moveSpeed != 0 || moveDuration != 0) && (moveAcceleration != 0 || moveGravity != 0)) tween = TweenType.Horizontal;
        loop = IsLooping((LoopType)data.loopType, nameof(data.loopType));
        soundLoop = IsLooping((LoopType)data.soundLoopType, nameof(data.soundLoopType));
        avatarColor = ParseColor(data.avatarColor);
    }

    public SkillState state { get; set; }

    /// <summary>The moment in a figure's motion that brings it, if the state says so.</summary>
    public string spineEvent { get; set; }

    public TriggerType trigger { get; set; }
    public RoleRangeType range { get; set; }
    public PositionType spawnPos { get; set; }
    public LayerType layer { get; set; }
    public string bone { get; set; }

    /// <summary>Follows the figure.</summary>
    public bool isTracking { get; set; }

    public TweenType tween { get; set; }

    /// <summary>Units a second.</summary>
    public float moveSpeed { get; set; }

    public float moveDuration { get; set; }
    public float moveAcceleration { get; set; }

    /// <summary>Never above 0.</summary>
    public float moveGravity { get; set; }

    public float moveDumping { get; set; }

    /// <summary>Points where it flies.</summary>
    public bool isAutoRotation { get; set; }

    public float moveRelativeSquareX { get; set; }
    public float moveRelativeSquareY { get; set; }
    public bool isMoveRelativelySquare { get; set; }
    public Engine.Color? avatarColor { get; set; }
    public bool loop { get; set; }
    public bool soundLoop { get; set; }

    /// <summary>
    /// Reads the gravity of the current mode, so the answer, and isPenetration with it, can change
    /// with SetSelfTargetingMode.
    /// </summary>
    public bool isMoveStraight => IsZero(moveGravity);

    /// <summary>Goes on through whom it hits.</summary>
    public bool isPenetration => _isPenetration && isMoveStraight;

    public void SetSelfTargetingMode(bool isSelfTargeting) => (bone, moveGravity) = isSelfTargeting ? _ifSelfTargeting : _ifOtherTargeting;

    public override void Reset()
    {
        base.Reset();
        SetSelfTargetingMode(false);
    }

    /// <summary>
    /// Needs tween to be settled. The casts from the data's numbers check nothing, so a number
    /// outside LoopType is caught here and reported under its field's name.
    /// </summary>
    bool IsLooping(LoopType type, string field) => type switch
    {
        LoopType.Auto => tween is TweenType.Horizontal or TweenType.Vertical,
        LoopType.LifeTime => true,
        LoopType.Once => false,
        _ => throw new ArgumentOutOfRangeException(field, type, null),
    };

    static bool IsZero(float value) => Math.Abs(value) < 1e-6f;
}
