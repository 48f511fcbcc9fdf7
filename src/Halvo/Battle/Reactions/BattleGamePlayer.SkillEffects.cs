/*
 * Turns the skills and gear that work on a fighter into what is seen on him: flying words, auras,
 * tints, lasting effects on the body and icons. Reports of invoked effects show their words and
 * then end in UpdateAbnormalStatus, which rebuilds the tint from the reported flags together with
 * the character's own state. UpdatePassiveEffectCount has to fill _passiveEffectCountDict before
 * the words for gear can tell how many uses are left. UpdateExpirableState marks run-out seals,
 * and the state it leaves decides whether the check in each frame does anything.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo;

/// <summary>What skills and gear do to him beyond damage, and what goes on working on him.</summary>
public sealed partial class BattleGamePlayer
{
    const float TintSeconds = 0.8f;

    static readonly Color[] tintOfDamageOverTime = [new Color32(127, 0, 127, 45), new Color32(127, 0, 127, 100)];
    static readonly Color[] tintOfHealOverTime = [new Color32(0, 255, 0, 30), new Color32(0, 255, 0, 75)];
    static readonly Color[] tintOfBurn = [new Color32(255, 115, 24, 30), new Color32(255, 115, 24, 75)];

    /// <summary>Its word flies up or down.</summary>
    public void OnDidInvokeSkillEffect(BattleCharacter.SkillEffectType effectType, float offSetY)
    {
        // An effect whose text is null or empty flies no word.
        if (SkillEffectTypeMasterData.FindText(effectType) is { Length: > 0 } text)
            _topAvatarStatus?.PlayFlyingText(text, BattleFlyingTextData.IsUpAnimation(effectType), offSetY, TextSeconds, TextSeconds);
    }

    public void OnDidInvokeSkillEffects(IEnumerable<BattleCharacter.SkillEffectType> effectTypes, IEnumerable<BattleCharacter.SkillEffectType> neutralizedEffectTypes)
    {
        // One matching type anywhere in the list is enough to set a flag, and nothing later in the
        // list takes it back.
        var (damages, heals, burns) = (false, false, false);
        foreach (var type in effectTypes)
        {
            OnDidInvokeSkillEffect(type, 0);
            damages |= type == BattleCharacter.SkillEffectType.DamageOverTime;
            heals |= type == BattleCharacter.SkillEffectType.HealOverTime;
            burns |= type == BattleCharacter.SkillEffectType.Burn;
        }
        // What is taken away goes the other way.
        foreach (var type in neutralizedEffectTypes)
            if (SkillEffectTypeMasterData.FindText(type) is { Length: > 0 } text) _topAvatarStatus?.PlayFlyingTextForNeutralization(text, !BattleFlyingTextData.IsUpAnimation(type));
        // He may not have them yet in what the server told.
        UpdateAbnormalStatus(damages, heals, burns);
    }

    public void OnDidInvokePassiveEffects(IEnumerable<PassiveEffect.Type> passiveTypes)
    {
        // The loop goes over his own gear, so a reported type that he does not carry shows nothing
        // and a type reported twice counts once. Two pieces of gear of one type are both handled,
        // and each takes one from their shared count.
        var invoked = passiveTypes.ToHashSet();
        foreach (var effect in character.passiveEffects)
            if (invoked.Contains(effect.type)) OnDidInvokePassiveEffect(effect);
        UpdateAbnormalStatus(false, invoked.Contains(PassiveEffect.Type.HealOverTime), false);
    }

    /// <summary>Begins to count anew how often his gear still works.</summary>
    public void UpdatePassiveEffectCount()
    {
        _passiveEffectCountDict.Clear();
        // Gear without a count gets no entry and later shows no number. Of two pieces of the same
        // type, the count of the first is kept.
        foreach (var effect in character.passiveEffects)
            if (effect.count is { } count) _passiveEffectCountDict.TryAdd(effect.type, count);
    }

    public void UpdateSkillEffectIcons()
    {
        // This goes first because it sets isExpirated, which IsUnder reads when
        // UpdateAbnormalStatus chooses the restraints.
        UpdateExpirableState();
        _topAvatarStatus?.UpdateSkillEffectIcons();
        UpdateAbnormalStatus();
    }

    public void UpdateAbnormalStatus() => UpdateAbnormalStatus(false, false, false);

    /// <summary>Poison, healing and burns colour him and have effects of their own.</summary>
    public void UpdateAbnormalStatus(bool otherDamageOverTime, bool otherHealOverTime, bool otherBurn)
    {
        // The flags can only add to what the character's data says: false leaves the decision to
        // the data and switches nothing off.
        var (damages, heals, burns) = (otherDamageOverTime || character.IsDamageOverTime(), otherHealOverTime || character.IsHealOverTime(), otherBurn || character.IsBurn());
        _battleEffecter.PlayAbnormalStatusEffect(damages, heals, burns);
        _battleEffecter.PlayRestraints(IsUnder(MoveForbidden) || IsUnder(MoveStopped), IsUnder(DamageReductionBuff) || IsUnder(RangeDamageReductionBuff));
        // The list is built anew each time, so poison with a burn gives four colours, the two of
        // poison first. The animation gets a copy, which the next Clear can't empty.
        _overwriteColors.Clear();
        if (damages) _overwriteColors.AddRange(tintOfDamageOverTime);
        if (heals) _overwriteColors.AddRange(tintOfHealOverTime);
        if (burns) _overwriteColors.AddRange(tintOfBurn);
        if (_overwriteColors.Count > 0) StartBlendColorAnimation(TintSeconds, [.. _overwriteColors]);
        else ClearTint();
    }

    /// <summary>For a place where only he counts.</summary>
    public void ClearAllAbnormalStatus()
    {
        // Only the looks are reset. His skill effects stay in the data, so the next
        // UpdateAbnormalStatus shows again whatever still works.
        ClearTint();
        _battleEffecter.StopAbnormalStatusEffect();
        _avatarController.isDying = false;
        _avatarController.PlayIdleAnimation(true);
        _battleEffecter.StopDyingBreath();
    }

    /// <summary>A seal on his legs that counts seconds runs out while the turn goes on.</summary>
    public void UpdateExpirableState()
    {
        var isSealed = _gameMaster!.logic.GetIsMoveSealing(character, out _, out var remainingTurn);
        // While turns remain, the seal is not one that counts seconds, and neither the state nor
        // the marks are touched.
        if (remainingTurn > 0) return;
        // With no turns left but the seal still on, the state becomes StopMoveSeconds and the
        // check repeats in each frame. Once the seal is gone, the state falls to None, MoveStopped
        // is marked as expired and the repeating stops.
        _expirableState = isSealed ? ExpirableState.StopMoveSeconds : ExpirableState.None;
        foreach (var effect in character.skillEffects)
            if (effect.type == BattleCharacter.SkillEffectType.MoveStopped) effect.isExpirated = !isSealed;
    }

    public void UpdateExpirableStatePerFrame()
    {
        if (_expirableState == ExpirableState.StopMoveSeconds) UpdateExpirableState();
    }

    void OnDidInvokePassiveEffect(PassiveEffectData effect)
    {
        int? left = null;
        // The count goes down even if no word is shown below, and it stops at 0. A count of 2
        // leaves 1 and plays GrayInvoke; a count of 1 leaves 0 and plays GrayBreak. Without an
        // entry left stays null, which is not above 0, so that plays GrayBreak too.
        if (_passiveEffectCountDict.TryGetValue(effect.type, out var count)) left = _passiveEffectCountDict[effect.type] = System.Math.Max(0, count - 1);
        if (!effect.GetShouldPlayFlyingTextMotion()) return;
        if (effect.type.GetIsNullify()) _battleEffecter.PlayAura(left > 0 ? BattleEffecter.AuraAnimation.GrayInvoke : BattleEffecter.AuraAnimation.GrayBreak);
        _topAvatarStatus?.PlayFlyingText(effect.type, effect.invokeDescription, left);
    }

    bool IsUnder(BattleCharacter.SkillEffectType type)
    {
        // isExpirated may be null, and an effect not yet marked counts as working.
        foreach (var effect in character.skillEffects)
            if (effect.type == type && effect.isExpirated != true) return true;
        return false;
    }

    void ClearTint()
    {
        // The blend is stopped before the colour is cleared, so that it doesn't paint over the
        // clear colour.
        StopBlendColorAnimation();
        _avatarController.SetBlendNormalColor(Color.Clear);
    }
}
