namespace Halvo;

/// <summary>What those on the stage ask of the windows goes through here.</summary>
public sealed partial class BattleGameMaster : IBattleGameMaster
{
    BattleOverAvatarUiManager? IBattleGameMaster.overAvatarUiManager => null;

    IBattleControls? IBattleGameMaster.controls => (object)actionButtonWindow as IBattleControls;

    void IBattleGameMaster.OnComboSkillPlay(long actionNumber) { }
}
