using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Chain bursts and falls.</summary>
public sealed partial class BattleGameMaster
{
    public void OnBurst(BattleCoreActionBurst actionBurst) => scheduler.AddBurst(actionBurst, null);

    /// <summary>The board stays dark and the side burns until the order's end.</summary>
    /// <param name="isResumed">It happened before the player came back.</param>
    public void OnDidBurstInvoke(IReadOnlyList<BattleCoreAction.ApDelta>? deltaApList, bool isAlly, bool isResumed)
    {
        stageScene.filter.EnableBlack(BattleStageFilter.DrawOrder.UnderAvatarShadow, 0.5f);
        if (!isResumed)
            controlPlayerWindow.PlayBurst((isAlly ? logic.friendTeam! : logic.enemyTeam!).GetActiveCharacters(), isAlly, () =>
            {
                SetPause(PauseSlot.CutIn, true);
                OnSpeakEvent(isAlly ? BattleSpeakManager.Type.FriendBurst : BattleSpeakManager.Type.EnemyBurst, null, null, null, null);
            }, () => SetPause(PauseSlot.CutIn, false));
        foreach (var player in playerController.players)
            if (logic.IsAlly(player.character) == isAlly) player.ShowFire(BattleAvatarFire.Type.Burst);
        if (isAlly) actionButtonWindow.OnOurBurstInvoke(deltaApList);
    }

    public void OnBurstRequest(BattleCoreCharacter character)
    {
        if (playerController.Find(character.id) is { } player)
        {
            PlayEmoticon(player, new EmoticonType(EmoticonType.InternalId.Burst));
            Sound?.PlaySe("se_battle_cb");
        }
        actionButtonWindow.OnBurstRequest(character);
    }

    /// <summary>Just before the fall.</summary>
    public void OnWillKnockOut(BattleCoreCharacter knockedOut)
    {
        controlPlayerWindow.OnWillKnockOut(knockedOut);
        playerController.Find(knockedOut.id)?.OnWillKnockOut();
        if (knockedOut.IsBoss())
        {
            stageScene.filter.Flash();
            if (!logic.bosses.Any(Stands)) stageScene.filter.SetBoss(false);
        }
        if (knockedOut.attackWarningSkill == null) return;
        actionButtonWindow.HideAttackWarning(knockedOut);
        knockedOut.ResetAttackWarning();
    }

    /// <summary>The fall is seen.</summary>
    public void OnDidKnockOut(BattleCoreCharacter? attacker, BattleGamePlayer victim)
    {
        victim.KnockOut();
        actionButtonWindow.OnDidKnockOut(victim.character);
        controlPlayerWindow.OnDidKnockOut(victim);
        OnSpeakEvent(BattleSpeakManager.Type.KnockOut, attacker, victim.character, null, null);
        if (!logic.isArena || logic.IsAlly(victim.character)) return;
        if (MathUtil.SelectRandom(logic.GetActiveDummyUserFriendsExcept(attacker)) is { } friend && playerController.Find(friend.id) is { } player)
            PlayEmoticon(player, new EmoticonType(EmoticonType.MultiPlayerId.Nice));
    }

    bool Stands(BattleCoreCharacter boss) => boss.status != BattleCharacter.Status.KnockedOut
        && playerController.Find(boss.id) is not ({ willBeKnockedOut: true } or { isKnockedOutInView: true } or { isKnockedOut: true });
}
