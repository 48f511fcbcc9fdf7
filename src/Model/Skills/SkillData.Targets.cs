/*
 * Decides whether a skill may be used on a character, in layers. Accepts compares sides and target
 * type, IsTargetable adds the status and the effects already at work, and InspectTargettabilityTo
 * adds range and line of sight. InspectTargettabilityToAny and the enumerators apply these layers
 * to the characters on the board. Callers must go by the returned bool, since a refusal by range
 * or blocking leaves the reason at Unknown.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>On whom a skill can be used, and whose line of sight is blocked.</summary>
public partial class SkillData
{
    public enum UntargetableReason
    {
        /// <summary>Not refused, or refused by range or blocking.</summary>
        Unknown = 0,
        /// <summary>
        /// Given also when the target fits the type but its status is not Active.
        /// </summary>
        TargetTypeUnfulfilled = 1,
        SkillEffectUnfulfilled = 2,
    }

    public bool IsTargetable(IBattleCharacterState target, IBattleCharacterState performer, out UntargetableReason untargetableReason)
    {
        untargetableReason = UntargetableReason.Unknown;
        // The tests form a chain, and the first branch that fits decides. A skill with Cover among
        // its main effects is tested for cover alone, and secondary effects play no part because
        // HasEffectType ignores them.
        if (!Accepts(target, performer) || target.status != BattleCharacter.Status.Active)
            untargetableReason = UntargetableReason.TargetTypeUnfulfilled;
        else if (HasEffectType(Skill.EffectType.Cover))
        {
            // One character takes part in one cover at a time, whether as the one who covers or
            // the one covered.
            if (IsInCover(performer) || IsInCover(target))
                untargetableReason = UntargetableReason.SkillEffectUnfulfilled;
        }
        else if (HasEffectType(Skill.EffectType.ForbidMove) || HasEffectType(Skill.EffectType.SwapPosition))
        {
            if (performer.AnySkillEffects(BattleCharacter.SkillEffectType.MoveForbidden)
                || target.AnySkillEffects(BattleCharacter.SkillEffectType.MoveForbidden))
                untargetableReason = UntargetableReason.SkillEffectUnfulfilled;
        }
        return untargetableReason == UntargetableReason.Unknown;
    }

    public bool IsTargetable(IBattleCharacterState target, IBattleCharacterState performer)
    {
        // Applies the same rules as the overload with a reason, and logs a refusal that comes from
        // effects.
        var result = IsTargetable(target, performer, out var reason);
        if (reason == UntargetableReason.SkillEffectUnfulfilled)
            Debug.Log("スキル効果によりターゲット選択不可");
        return result;
    }

    /// <summary>Whether the skill can be used on this character now.</summary>
    public bool InspectTargettabilityTo(IBattleCharacterState performer, IBattleCharacterState target, IBattleBoard board,
        out UntargetableReason untargetableReason)
    {
        // The performer's own view of itself wins: it may predict a position that the board does not show yet.
        if (target.id == performer.id)
            target = performer;
        // Must follow the swap above, so that status, effects and position are all read from the
        // performer's own view.
        if (!IsTargetable(target, performer, out untargetableReason))
            return false;
        var (t, p) = (target.position, performer.position);
        // A self-targeting skill is aimed at the performer's cell, so the question is whether the
        // target stands in the area covered from there. Line of sight is not asked for.
        if (isSelfTargeting)
            return IsInEffectRange(t.x, t.y, p.x, p.y, p.x, p.y);
        return IsInTargetableRange(t.x, t.y, p.x, p.y)
            && (ignoresBlocking || !BlockingCharacterExists(p.x, p.y, performer.orderSequence, t.x, t.y, board));
    }

    /// <summary>Whether the skill has any use now. A moving skill needs an empty cell, every other one a target.</summary>
    public bool InspectTargettabilityToAny(IBattleBoard board, IBattleCharacterState performer, out UntargetableReason reason)
    {
        reason = UntargetableReason.Unknown;
        if (ContainsEffect(Skill.EffectType.Move))
        {
            // If the performer can move but no cell is free, the result is false and the reason
            // stays Unknown.
            if (!IsHeld(performer))
                return FreeCellExists(board, performer.position);
            reason = UntargetableReason.SkillEffectUnfulfilled;
            return false;
        }
        var characters = board.GetActiveCharacters();
        for (var i = 0; i < characters.Count; i++)
        {
            if (InspectTargettabilityTo(performer, characters[i], board, out var refusal))
            {
                reason = UntargetableReason.Unknown;
                return true;
            }
            // Only this reason outlives the loop. If one character is refused for cover and a
            // later one for its type, the caller gets SkillEffectUnfulfilled; if type refusals are
            // all there is, it gets Unknown. A success clears it.
            if (refusal == UntargetableReason.SkillEffectUnfulfilled)
                reason = refusal;
        }
        return false;
    }

    /// <summary>Fills the list with the cells of the <see cref="LineOfSight"/>.</summary>
    public static void GetBlockingCells(List<IntVector2> cells, int performerX, int performerY, int targetX, int targetY)
    {
        cells.Clear();
        foreach (var cell in new LineOfSight(new IntVector2(performerX, performerY), new IntVector2(targetX, targetY)))
            cells.Add(cell);
    }

    /// <summary>Only opponents block.</summary>
    public bool BlockingCharacterExists(int performerX, int performerY, Battle.OrderSequence performerOrderSequence,
        int targetX, int targetY, IBattleBoard board)
    {
        // An ally on the line is passed over and the search goes on behind it.
        foreach (var cell in new LineOfSight(new IntVector2(performerX, performerY), new IntVector2(targetX, targetY)))
            if (board.FindCharacterByPosition(cell.x, cell.y) is { } found && found.orderSequence != performerOrderSequence)
                return true;
        return false;
    }

    /// <summary>Who blocks some target in range; once for each target that it blocks.</summary>
    public IEnumerable<IBattleCharacterState> EnumerateRangeBlockingCharacters(int performerX, int performerY,
        Battle.OrderSequence performerOrderSequence, IBattleBoard board)
    {
        if (ignoresBlocking)
            yield break;
        // Any occupied cell in range counts as a target here, whatever side its character is on.
        // An opponent that stands in the way of two such cells is therefore returned twice.
        foreach (var cell in EnumerateTargetableCells(performerX, performerY, board.stageSizeX, board.stageSizeY))
            if (board.CharacterExistsByPosition(cell))
                foreach (var character in EnumerateRangeBlockingCharacters(
                    performerX, performerY, performerOrderSequence, cell.x, cell.y, board))
                    yield return character;
    }

    /// <summary>
    /// Does not look at ignoresBlocking; the overload for the whole range does that before it comes
    /// here.
    /// </summary>
    public IEnumerable<IBattleCharacterState> EnumerateRangeBlockingCharacters(int performerX, int performerY,
        Battle.OrderSequence performerOrderSequence, int targetX, int targetY, IBattleBoard board)
    {
        var cells = new List<IntVector2>();
        GetBlockingCells(cells, performerX, performerY, targetX, targetY);
        foreach (var cell in cells)
            if (board.FindCharacterByPosition(cell.x, cell.y) is { } found && found.orderSequence != performerOrderSequence)
                yield return found;
    }

    public IEnumerable<IBattleCharacterState> EnumerateInvokableTargets(IBattleBoard board, IBattleCharacterState performer)
    {
        // Each character is judged when the caller reaches it, so a change made to the board
        // during the walk affects those still to come.
        foreach (var character in board.GetActiveCharacters())
            if (InspectTargettabilityTo(performer, character, board, out _))
                yield return character;
    }

    public IEnumerable<IBattleCharacterState> EnumerateCharactersInEffectArea(IBattleBoard board,
        IBattleCharacterState performer, int targetX, int targetY)
    {
        var (x, y) = (performer.position.x, performer.position.y);
        // Range and line of sight were a matter of the aimed cell. A character in the area needs
        // only to pass IsTargetable, so one hidden behind an opponent is still hit.
        foreach (var cell in EnumerateEffectCells(x, y, targetX, targetY, board.stageSizeX, board.stageSizeY))
            if (board.FindCharacterByPosition(cell.x, cell.y) is { } found && IsTargetable(found, performer))
                yield return found;
    }

    /// <summary>
    /// The order matters: sides are compared first, so the later lines deal with the performer's
    /// side only. Ally and AllAllies include the performer, and the last step tells the performer
    /// from its allies. AllExceptSelf thus accepts opponents and allies but not the performer, and
    /// Square accepts nobody.
    /// </summary>
    private bool Accepts(IBattleCharacterState target, IBattleCharacterState performer)
    {
        if (targetType == Skill.TargetType.All)
            return true;
        if (target.orderSequence != performer.orderSequence)
            return targetType is Skill.TargetType.Opponent or Skill.TargetType.AllExceptSelf or Skill.TargetType.AllOpponents;
        if (targetType is Skill.TargetType.Ally or Skill.TargetType.AllAllies)
            return true;
        return target.id == performer.id
            ? targetType == Skill.TargetType.Self
            : targetType is Skill.TargetType.AllyExceptSelf or Skill.TargetType.AllExceptSelf or Skill.TargetType.AllAlliesExceptSelf;
    }

    private static bool IsInCover(IBattleCharacterState character) =>
        character.AnySkillEffects(BattleCharacter.SkillEffectType.Covering, BattleCharacter.SkillEffectType.Covered);

    private static bool IsHeld(IBattleCharacterState performer)
    {
        // MoveForbidden holds for as long as it is listed, while MoveStopped holds only until
        // isExpirated is true.
        foreach (var effect in performer.skillEffects)
            if (effect.type == BattleCharacter.SkillEffectType.MoveForbidden
                || effect.type == BattleCharacter.SkillEffectType.MoveStopped && effect.isExpirated != true)
                return true;
        return false;
    }

    private bool FreeCellExists(IBattleBoard board, IntVector2 performer)
    {
        foreach (var cell in EnumerateTargetableCells(performer.x, performer.y, board.stageSizeX, board.stageSizeY))
            if (!board.CharacterExistsByPosition(cell))
                return true;
        return false;
    }
}
