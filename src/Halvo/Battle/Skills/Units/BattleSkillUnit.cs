/*
 * Plays one decided skill action in the battle and links the base class's blocks with the actors.
 * The path is ObtainInstance, then Setup, whose returned actions report their start and finish
 * here. When the last registered action finishes, the unit resets itself and goes back to the
 * pool, so nobody may use it afterwards. The ids, the game master and the list of additional
 * attacks belong to one performance; the hooks in this class rely on them.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The performance of what the server has decided, with the actors of the battle. Units are used again.</summary>
public sealed partial class BattleSkillUnit : SkillUnitBase
{
    const int EdgeColumns = 3;

    static readonly Stack<BattleSkillUnit> _pool = [];

    /// <summary>
    /// Filled by Setup in the order of the motion lists, with equal entries taken once. Its first
    /// entry decides who answers in BeginAdditionalAttack.
    /// </summary>
    readonly List<SkillMotionAdditionalAttackData> _additionalAttackMotions = [];
    readonly List<BattleSkillActionBase> _activeSkillActions = [];
    /// <summary>
    /// Null while the unit lies in the pool after its last action; PlayerOf then finds nobody.
    /// </summary>
    IBattleSkillMaster? _gameMaster;
    long? _performerBlockId;
    long? _selectedTargetBlockId;

    public delegate void OnSkillUnitStateChangedHandler(BattleSkillUnit unit);

    /// <summary>Told once, when everybody has played his part.</summary>
    public OnSkillUnitStateChangedHandler? onSkillActionEnd { get; set; }

    /// <summary>
    /// Gives long.MinValue while no id is set, and stores it; Setup overwrites it and Reset sets it
    /// back to null.
    /// </summary>
    public override long performerBlockId => _performerBlockId ??= long.MinValue;

    public override long selectedTargetBlockId => _selectedTargetBlockId ??= long.MinValue;

    public static BattleSkillUnit ObtainInstance() => _pool.TryPop(out var unit) ? unit : new BattleSkillUnit();

    /// <summary>
    /// OnSkillActionFinished calls this itself. Pushing a unit a second time would hand it to two
    /// performances at once.
    /// </summary>
    public static void ReturnInstance(BattleSkillUnit unit) => _pool.Push(unit);

    /// <summary>Gives everybody who takes part an action, which plays it.</summary>
    public IReadOnlyList<BattleActionBase> Setup(IBattleSkillMaster gameMaster, SkillActionData skillAction)
    {
        (_gameMaster, effectController, stageSizeX, stageSizeY) = (gameMaster, gameMaster.effectController, gameMaster.stageSizeX, gameMaster.stageSizeY);
        (this.skillAction, skillLevel, skillData) = (skillAction, skillAction.skillLevel, skillAction.skillData);
        (skillValueType, skillValue) = (skillAction.skillValueType ?? Skill.ValueType.None, skillAction.skillValue ?? 0);
        (_performerBlockId, _selectedTargetBlockId) = (skillAction.battleCharacterId, skillAction.selectedTargetBattleCharacterId);

        // Needs the fields set above: PlayerOf goes through the game master, and performerBlockId
        // would otherwise give long.MinValue.
        var motionMap = SkillMotionDataGenerator.GenerateMotionMapForBattle(skillAction, gameMaster);
        var figures = new Dictionary<long, HalvoAvatarController>();
        // The performer is added in case the map lacks him; if it has him, the same entry is
        // written twice. Everyone here must have an actor, or Setup fails.
        foreach (var id in motionMap.Keys.Prepend(performerBlockId)) figures[id] = PlayerOf(id)!.avatarController;
        foreach (var motions in motionMap.Values)
            foreach (var motion in motions)
                if (motion is SkillMotionAdditionalAttackData attack && !_additionalAttackMotions.Contains(attack)) _additionalAttackMotions.Add(attack);
        _skillEffectTypeDict = CreateSkillEffectTypeDict(skillAction.effects);
        SetupBlockDictionary(motionMap, figures);

        var actions = new List<BattleActionBase>(blockDictionary.Count);
        foreach (var (id, block) in blockDictionary)
        {
            // The performer is tested first, so he remains performer whatever his block is; the
            // block's type then separates supporters from targets.
            var player = PlayerOf(id)!;
            actions.Add(id == performerBlockId ? new BattleSkillActionPerformer(this, player, gameMaster, skillAction)
                : block is BattleSkillBlockAttackForAdditional ? new BattleSkillActionSupporter(this, player, gameMaster, skillAction)
                : new BattleSkillActionTarget(this, player, gameMaster, skillAction));
        }
        return actions;
    }

    public void OnSkillActionStarted(BattleSkillActionBase action)
    {
        if (_activeSkillActions.Contains(action)) Debug.LogError($"OnSkillActionStarted: {action.GetType().Name} is already registered");
        _activeSkillActions.Add(action);
    }

    /// <summary>With the last one the unit is free again.</summary>
    public void OnSkillActionFinished(BattleSkillActionBase action)
    {
        // A finish that was never registered is ignored, so a repeated one can't return the unit
        // twice. With three actions running, the first two stop here and the third goes on.
        if (!_activeSkillActions.Remove(action) || _activeSkillActions.Count > 0) return;
        Reset();
        _gameMaster = null;
        ReturnInstance(this);
    }

    /// <summary>
    /// An inverted stage swaps the sides. With a width of 10 the columns are -3 and 12: left gives
    /// -3 normally and 12 when inverted.
    /// </summary>
    public override float GetStageEdgeWordX(bool isLeft) => BattleUtil.ToWorldX(isLeft != BattleUtil.isXInverted ? -EdgeColumns : stageSizeX + EdgeColumns - 1);

    public override Vector3 GetWorldPosition(bool isLeft, Vector3 originalPosition, float deltaX, float deltaY) => BattleUtil.GetRelativePosition(originalPosition, isLeft, deltaX, deltaY);

    public override void Reset()
    {
        base.Reset();
        (_performerBlockId, _selectedTargetBlockId) = (null, null);
        // Left in place, these would be announced again by the next performance that uses this
        // unit.
        _additionalAttackMotions.Clear();
    }

    public override void OnBlockActionEnd(BattleSkillBlock block, bool forceEnd)
    {
        // Hands the final cell to the actor before the base class deals with the end. A moved
        // block must have both coordinates, or Value throws.
        if (block.isMoved) PlayerOf(block.id)?.SetViewPosition(block.movedPositionX!.Value, block.movedPositionY!.Value);
        base.OnBlockActionEnd(block, forceEnd);
    }

    public override void OnSkillEnd(SkillEndReason reason)
    {
        if (_additionalAttackMotions.Count > 0) _gameMaster?.controlPlayerWindow?.OnAdditionalAttackEnd();
        var tell = onSkillActionEnd;
        // Cleared before the call, so a second end tells nobody and a handler set during the call
        // is kept.
        onSkillActionEnd = null;
        tell?.Invoke(this);
    }

    BattleGamePlayer? PlayerOf(long id) => _gameMaster?.playerController?.Find(id);
}
