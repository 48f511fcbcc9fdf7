namespace Halvo;

public sealed partial class BattleGamePlayer
{
    public void PlayActionCancel() { }
    public void BeginAttackWarningChargeAuraEffect() { }
    public void FlashWhite() { }
}
