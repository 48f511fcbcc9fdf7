/*
 * Turns the callbacks of a skill run into things seen on the stage: a camera shake, flying numbers
 * and flying words, as far as the given mode allows. The callbacks find the flying object
 * controller of a character through Flying or NumbersOf, and both give null for an unknown id, so
 * that nothing flies and nothing fails. The stage size is taken once, in the constructor.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shakes the camera and lets numbers and words fly, if it should.</summary>
sealed class ViewedSkillUnit : DebugSkillUnit, IStageSizeProvider
{
    const float TextSeconds = 0.5f;

    readonly BattleStageScene _scene;
    readonly DebugSkillDeformationData _mode;

    public ViewedSkillUnit(BattleStageScene scene, in DebugSkillDeformationData mode)
    {
        (_scene, _mode) = (scene, mode);
        // The size comes from the first stage in the master data, whichever stage is on view.
        // First throws on an empty table, so the master data must be loaded before.
        var board = MasterData.stages.First();
        (stageSizeX, stageSizeY) = (board.stageSizeX, board.stageSizeY);
    }

    public bool IsFlyNumber => _mode.flyObjectMode is DebugSkillDeformationData.FlyObjectMode.Number or DebugSkillDeformationData.FlyObjectMode.All;

    public bool IsFlyEffect => _mode.flyObjectMode is DebugSkillDeformationData.FlyObjectMode.Effect or DebugSkillDeformationData.FlyObjectMode.All;

    public override void OnWillHitStopAndShakeCamera(SkillData? overrideSkillData)
    {
        if (_mode.isCameraShake) _scene.ShakeCamera();
    }

    public override void OnDidHealHp(long toCharacterId, int healHp, BattleCharacter.SkillEffectType? effectType) =>
        NumbersOf(toCharacterId)?.PlayFlyingNumber(healHp, isCritical: false, isDamage: false, waitPrevious: false);

    public override void OnDidTakeMultistageDamageOnce(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount)
    {
        // Arguments are worked out from left to right, so the count is read for isCritical after
        // ReduceRemainingDamage has run. A critical hit is thus marked as such where nothing
        // remains, on its last part. The damage is also reduced when numbers are switched off,
        // because that is decided later, inside Add; the loop in OnDidTakeMultistageDamage relies
        // on it to end.
        if (iDamage.remainingDamageCount > 0) Add(toCharacterId, iDamage.ReduceRemainingDamage(), iDamage.isCritical && iDamage.remainingDamageCount == 0, damageCount);
    }

    public override void OnDidTakeMultistageDamage(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount)
    {
        while (iDamage.remainingDamageCount > 0) OnDidTakeMultistageDamageOnce(toCharacterId, iDamage, damageCount);
    }

    public override void OnDidTakeDamageForAdditionalAttack(long fromCharacterId, long toCharacterId, int damage, bool isAfterCritical, bool isEndured, bool isAttackToLeft, int damageCount)
    {
        // The same damage goes out twice: as an addition number and as a number of its own that
        // depends on the side of the attack.
        Add(toCharacterId, damage, false, damageCount);
        NumbersOf(toCharacterId)?.PlayFlyingAdditionalAttackNumber(damage, isAttackToLeft);
    }

    public override void OnDidTakeDamageForSelfDamage(long toCharacterId, int damage) =>
        NumbersOf(toCharacterId)?.PlayFlyingNumber(damage, isCritical: false, isDamage: true, waitPrevious: false);

    public override void OnDidInvokeSkillEffects(long toCharacterId, IEnumerable<BattleCharacter.SkillEffectType> effectTypes, IEnumerable<BattleCharacter.SkillEffectType> neutralizedEffectTypes)
    {
        // Effects for which the master data has no text, or an empty one, are passed over. The
        // neutralized ones are not shown.
        if (!IsFlyEffect) return;
        foreach (var type in effectTypes)
            if (SkillEffectTypeMasterData.FindText(type) is { Length: > 0 } text) Flying(toCharacterId)?.PlayFlyingText(text, 0, TextSeconds, BattleFlyingTextData.IsUpAnimation(type), TextSeconds);
    }

    BattleFlyingObjectController? Flying(long id) => players.GetValueOrDefault(id)?.flyingObjController;

    /// <summary>
    /// The one gate for numbers: with numbers off it gives null, and the calls behind ?. fall away.
    /// </summary>
    BattleFlyingObjectController? NumbersOf(long id) => IsFlyNumber ? Flying(id) : null;

    /// <summary>
    /// The identifier is built from 0 and the character id, so all additions for one character
    /// carry equal values.
    /// </summary>
    void Add(long id, int amount, bool isCritical, int damageCount) =>
        NumbersOf(id)?.PlayFlyingAdditionNumber(new BattleAdditionNumberIdetifier(0, id), amount, isCritical, false, damageCount);
}
