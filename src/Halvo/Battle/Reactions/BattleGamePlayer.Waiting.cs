namespace Halvo;

public sealed partial class BattleGamePlayer
{
    public void BeginSkillStateEffect() { }
    public void EndSkillStateEffect(bool succeeded) { }
    public void BeginMoveStateEffect() { }
    public void EndMoveStateEffect(bool succeeded) { }
    public void PlayActionCancel() { }
    public void BeginChargeAuraEffect() { }
    public void EndChargeAuraEffect() { }
    public void BeginAttackWarningChargeAuraEffect() { }
    public void FlashWhite() { }
}
