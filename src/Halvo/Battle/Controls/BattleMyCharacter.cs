using System;
using System.Collections.Generic;
using System.Text;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The player's character as his controls see it: where it will stand and what it will have once all that he has asked for is granted.
/// Everything else is that of the battle's mirror.
/// </summary>
public sealed class BattleMyCharacter : IBattleCharacterState
{
    BattleCoreCharacter _character = null!;
    Battle.MovingRangeStatus[,]? _movingRangeStatus;
    bool _preMoveInCurrentTurn;
    bool _actualMoveInCurrentTurn;

    public BattleMyCharacter(BattleCoreCharacter character) => SetCharacter(character);

    public int ap { get; private set; }

    public IntVector2 position { get; private set; }

    public long id => _character.id;

    public Battle.OrderSequence orderSequence => _character.orderSequence;

    public List<BattleCharacterSkillEffectData> skillEffects => _character.skillEffects;

    public BattleCharacter.Status status => _character.status;

    /// <summary>In this order, shown or granted. Some skills can then no longer be used.</summary>
    public bool movedInCurrentTurn => _preMoveInCurrentTurn || _actualMoveInCurrentTurn;

    public IEnumerable<BattleCharacterSkillData> skillsInHand => _character.skillsInHand;

    public bool AnySkillEffects(params ReadOnlySpan<BattleCharacter.SkillEffectType> passedSkillEffects) => _character.AnySkillEffects(passedSkillEffects);

    public BattleCharacterSkillData? FindCharacterSkill() => _character.FindCharacterSkill();

    public BattleCharacterSkillData? FindBattleCharacterSkillData(int skillId) => _character.FindBattleCharacterSkillData(skillId);

    public BattleCharacterSkillData? FindInHand(int skillId) => _character.FindInHand(skillId);

    /// <summary>Another one has taken the player's place.</summary>
    public void SetCharacter(BattleCoreCharacter character)
    {
        _character = character;
        ResetPosition();
        ResetAp();
    }

    public void ResetPosition() => position = _character.position;

    public void ResetAp() => ap = _character.ap;

    public void ResetMoveFlags() => (_preMoveInCurrentTurn, _actualMoveInCurrentTurn) = (false, false);

    /// <summary>It walks already, though nobody has granted it.</summary>
    public void OnPreMove() => _preMoveInCurrentTurn = true;

    public void OnMoveReject() => _preMoveInCurrentTurn = false;

    public void OnMoveAccept() => _actualMoveInCurrentTurn = true;

    public void ModifyAp(int delta) => ap += delta;

    public void SetPosition(int x, int y) => position = new IntVector2(x, y);

    public void SetPosition(IntVector2 pos) => position = pos;

    /// <summary>Where it can go from where it will be, by [x, y] with itself in the middle. The same table is filled again next time.</summary>
    public Battle.MovingRangeStatus[,] UpdateMovingRangeStatus(IBattleBoard board) =>
        _movingRangeStatus = WalkingRange.Find(board, this, board.myMovingRange!, _movingRangeStatus);

    public string DumpMovingStatus(Battle.MovingRangeStatus[,] status)
    {
        var text = new StringBuilder($"MovingRangeStatus : {position}\n");
        for (var y = 0; y < status.GetLength(1); y++)
        {
            text.Append('\t');
            for (var x = 0; x < status.GetLength(0); x++)
                text.Append(status[x, y] switch { Battle.MovingRangeStatus.Movable => 'm', Battle.MovingRangeStatus.Unmovable => 'U', _ => 'o' });
            text.Append('\n');
        }
        return text.ToString();
    }
}
