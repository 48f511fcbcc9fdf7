using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Friends beside somebody who is hit get ready to join in.</summary>
public sealed partial class BattleRangeViewController
{
    readonly Dictionary<long, AdditionalAttackDirection> _additionaAttackDict = [];

    /// <summary>In cells, not on the screen.</summary>
    public enum AdditionalAttackDirection { ToLeft = 0, ToRight = 1, ToBoth = 2 }

    void SetAdditionalAttackIndicator(List<IBattleCharacterState> charactersInEffectArea, IBattleCharacterState performer)
    {
        if (!_currentSkill!.effectTypes.Any(MasterData.additionalAttackableSkillEffectTypes.Contains)) return;
        _additionaAttackDict.Clear();
        var logic = _gameMaster.logic;
        if (_currentSkill.ContainsEffect(Skill.EffectType.SwapPosition)) FindBeside(logic.myCharacter!.position, exceptMe: false);
        else
            foreach (var hit in charactersInEffectArea) FindBeside(hit.position, exceptMe: true);
        foreach (var player in Players.players) Tell(player);
        if (_additionaAttackDict.Count > 0) Players.Find(performer.id)?.OnDidAdditionalAttackReady(toLeft: false, toRight: false, isPerformer: true);

        void FindBeside(IntVector2 cell, bool exceptMe)
        {
            Add(cell.x - 1, AdditionalAttackDirection.ToRight);
            Add(cell.x + 1, AdditionalAttackDirection.ToLeft);

            void Add(int x, AdditionalAttackDirection direction)
            {
                if (logic.FindCharacterByPosition(x, cell.y) is not { } friend || !logic.IsAlly(friend) || exceptMe && logic.IsSelf(friend)) return;
                _additionaAttackDict[friend.id] = _additionaAttackDict.TryGetValue(friend.id, out var present) && present != direction ? AdditionalAttackDirection.ToBoth : direction;
            }
        }
    }

    /// <summary>Fighters turn on the screen: a mirrored board swaps the sides.</summary>
    void Tell(BattleGamePlayer player)
    {
        if (!_additionaAttackDict.TryGetValue(player.character.id, out var direction))
        {
            player.OnDidAdditionalAttackCancel(toLeft: true, toRight: true, isPerformer: true);
            return;
        }
        if (direction == AdditionalAttackDirection.ToBoth)
        {
            player.OnDidAdditionalAttackReady(toLeft: true, toRight: true, isPerformer: false);
            return;
        }
        var toLeft = direction == AdditionalAttackDirection.ToLeft != BattleUtil.isXInverted;
        player.OnDidAdditionalAttackReady(toLeft, !toLeft, isPerformer: false);
        player.OnDidAdditionalAttackCancel(!toLeft, toLeft, isPerformer: true);
    }
}
