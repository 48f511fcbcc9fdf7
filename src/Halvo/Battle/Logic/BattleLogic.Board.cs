using System;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>What the controls ask of the board and of somebody's freedom to act.</summary>
public abstract partial class BattleLogic
{
    public int stageSizeX => stage!.sizeX;

    public int stageSizeY => stage!.sizeY;

    /// <summary>The cell must lie on the board.</summary>
    public bool IsMovable(int x, int y) => stage!.IsMovable(x, y);

    public bool IsInStage(int x, int y) => x >= 0 && y >= 0 && x < stageSizeX && y < stageSizeY && IsMovable(x, y);

    public bool HasInvokableSkill(BattleCoreCharacter character)
    {
        if (character.availableSkills is not { } skills) return false;
        foreach (var skill in skills)
            if (skill.IsInvokable(this, character)) return true;
        return false;
    }

    /// <summary>Whether legs are held now, for turns or for seconds. A delay runs down in the own side's order only.</summary>
    public bool GetIsMoveSealing(BattleCoreCharacter character, out float remainingTime, out int remainingTurn)
    {
        (remainingTime, remainingTurn) = (0, 0);
        var t = secondsSinceOrderStart;
        var isInOrder = IsAlly(character) ? IsInMyOrderTime() : IsInOrderTime() && !IsMyOrder();
        character.GetMoveRestriction(out var delay, out _, out var unmovableTurns);
        if (unmovableTurns >= 1)
        {
            remainingTurn = unmovableTurns;
            return true;
        }
        if (delay <= 0) return false;
        remainingTime = Math.Max(0, isInOrder ? delay - t : delay);
        return remainingTime > 0;
    }

    /// <summary>The client shows at once where a skill will leave the player's character; the server may have put it elsewhere.</summary>
    public void CheckAfterSkillPosition(SkillActionData skillAction)
    {
        if (skillAction.battleCharacterId != myCharacter!.id) return;
        if (skillAction.EstimatePerformerDestination() != skillAction.GetPerformerDestination())
            _callbacks!.onAfterSkillPositionMismatch!(skillAction.skillData!, _myPositionInServer);
    }
}
