using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>He comes, moves, calls for help and goes down.</summary>
public sealed partial class BattleGamePlayer
{
    public bool isKnockedOut
    {
        get
        {
            Debug.Assert(character.status != BattleCharacter.Status.Waiting, "待機中のキャラクター");
            return character.status == BattleCharacter.Status.KnockedOut;
        }
    }

    /// <summary>It is known that he will go down, but not seen yet.</summary>
    public bool willBeKnockedOut => _willBeKnockedOut;

    /// <summary>Nothing can save him any more.</summary>
    public bool isKnockOutFixed => _willBeKnockedOut || isKnockedOutInView || character.status == BattleCharacter.Status.KnockedOut;

    public void OnWillKnockOut()
    {
        _willBeKnockedOut = true;
        HideInvokeButton();
        _avatarFire?.Stop();
    }

    public void KnockOut()
    {
        _avatarController.PutOutsideScreen();
        HideInvokeButton();
        _avatarFire?.Stop();
        ResetViewPosition();
        ResetColor();
        _gameMaster?.logic.NotifyKnockOut(character);
        isKnockedOutInView = true;
    }

    /// <summary>Walks in from another column of his row. Nothing happens if he has been knocked out.</summary>
    public void Appear(int fromX, Action? onMoveDidFinish)
    {
        if (isKnockedOut) return;
        MoveImmediately(fromX, character.position.y);
        Move(character.position.x, character.position.y, onMoveDidFinish);
    }

    public void AppearImmediately()
    {
        if (!isKnockedOut) MoveImmediately(character.position);
    }

    public void PlayMoveSmokeEffect() => _battleEffecter.PlayMoveSmoke();

    public void PlayEmoticon(EmoticonType emoticonType)
    {
        if (!isKnockedOutInView && !IsMoving()) _avatarController.PlayEmoticon(emoticonType);
    }

    public void OnDidReinforcementCall()
    {
        _battleEffecter.PlayReinforce();
        _avatarController.PlayReinforce();
        PlaySkillReady(SkillData.CreateForReinforce());
    }

    public void StartBossDisk()
    {
        Debug.Assert(character.IsBoss(), "ボスではない");
        _avatarShadow?.SetBossMode();
    }

    /// <summary>An order begins.</summary>
    public void ResetIntraOrderStates(Battle.OrderSequence newOrderSequence) => _avatarShadow?.SetActiveState(character.team.orderSequence == newOrderSequence);

    /// <summary>How full his move gauge is.</summary>
    public void UpdateMoveState(float ratio) => _avatarShadow?.UpdateMoveState(ratio);

    /// <summary>The plate stays where a chain of blows began; null lets it follow him again.</summary>
    public void OnOverrideTopAvatarStatusToPositionRelative(System.Numerics.Vector3? position) => topAvatarStatusLocator.SetOverridePositionRelative(position);
}
