/*
 * Steers the fighter's shadow, which is active only while the order sequence handed in is that of
 * his team, and which follows the ratio of his move. Where there is no shadow, both calls pass
 * without effect.
 */
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleGamePlayer
{
    public void UpdateDyingStatus() { }
    public void UpdateSkillEffectIcons() { }
    public void UpdatePassiveEffectCount() { }
    public void UpdateAbnormalStatus() { }
    public void ClearAllAbnormalStatus() { }
    public void UpdateExpirableStatePerFrame() { }
    public void ResetIntraOrderStates(Battle.OrderSequence newOrderSequence) => _avatarShadow?.SetActiveState(character.team.orderSequence == newOrderSequence);
    public void UpdateMoveState(float ratio) => _avatarShadow?.UpdateMoveState(ratio);
    public void OnDidAdditionalAttackReady(bool toLeft, bool toRight, bool isPerformer) { }
    public void OnDidAdditionalAttackCancel(bool toLeft, bool toRight, bool isPerformer) { }
}
