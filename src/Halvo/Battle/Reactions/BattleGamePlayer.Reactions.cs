/*
 * Takes a fighter through his knock-out and puts him on his place. A knock-out has two steps:
 * OnWillKnockOut marks it as coming, and KnockOut takes the avatar off the screen and tells the
 * battle logic. Appear and AppearImmediately go by the character's own status and leave a
 * knocked-out fighter where he is.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleGamePlayer
{
    public bool willBeKnockedOut => _willBeKnockedOut;
    public bool isKnockedOut => character.status == BattleCharacter.Status.KnockedOut;
    /// <summary>
    /// True from the first sign on: the announcement, the view or the character's status is enough
    /// by itself.
    /// </summary>
    public bool isKnockOutFixed => _willBeKnockedOut || isKnockedOutInView || isKnockedOut;

    public void OnDidTakeDamage(int amount, bool isEndured, bool isCritical, BattleCharacter.SkillEffectType? withSkillEffect) { }
    public void Heal(int amount, BattleCharacter.SkillEffectType? withSkillEffect) { }
    public void OnDidInvokePassiveEffects(IEnumerable<PassiveEffect.Type> passiveTypes) { }

    public void OnWillKnockOut()
    {
        _willBeKnockedOut = true;
        HideInvokeButton();
    }

    public void KnockOut()
    {
        avatarController.PutOutsideScreen();
        ResetViewPosition();
        _gameMaster?.logic.NotifyKnockOut(character);
        // Set last, so while the logic is being told this flag does not yet say that he is down.
        isKnockedOutInView = true;
    }

    public void Appear(int fromX, Action? onMoveDidFinish)
    {
        // For a knocked-out fighter the callback is not called either.
        if (isKnockedOut) return;
        SetViewPosition(character.position);
        MoveImmediately(character.position);
        // Called before Appear returns, when he already stands on his place.
        onMoveDidFinish?.Invoke();
    }

    public void AppearImmediately()
    {
        if (!isKnockedOut) MoveImmediately(character.position);
    }

    public void BeginChargeAuraEffect() { }
    public void EndChargeAuraEffect() { }
    public void BeginSkillStateEffect() { }
    public void EndSkillStateEffect(bool succeeded) { }
    public void BeginMoveStateEffect() { }
    public void EndMoveStateEffect(bool succeeded) { }
    public void ShowFire(BattleAvatarFire.Type type) { }
    public void ShowBuchikireFire() { }
    public void HideBurstFire() { }
    public void SetFireInRealtime(bool enabled) { }
    public void OnDidReinforcementCall() { }
    public void StartBossDisk() { }
    public void PlayOverTimeHitEffect(SkillMotionCommonEffectSituation situation) { }
    public void PlayOverTimeDamageVoice() { }
    public void PlayMoveSmokeEffect(Vector3 position) { }
    public void PlayEmoticon(EmoticonType emoticonType) { }
    public bool IsPlayingFyingObject() => false;
}
