namespace Halvo;

/// <summary>What those on the stage ask of the windows goes through here.</summary>
public sealed partial class BattleGameMaster : IBattleGameMaster
{
    BattleOverAvatarUiManager? IBattleGameMaster.overAvatarUiManager => null;

    IBattleControls? IBattleGameMaster.controls => actionButtonWindow;

    void IBattleGameMaster.OnComboSkillPlay(long actionNumber) { }
}
