using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Stops.Battle.Hud;

/// <summary>Enough of a running battle for what floats over the fighters.</summary>
public sealed class SampleMaster(BattleLogic logic) : IBattleGameMaster
{
    public BattleLogic logic { get; } = logic;
    public BattleStageScene stageScene => null!;
    public BattleGamePlayerController playerController => null!;
    public BattleEffectController effectController => null!;
    public BattleOverAvatarUiManager? overAvatarUiManager => null;
    public IBattleControls? controls => null;
    public int stageSizeX => logic.stageSizeX;
    public int stageSizeY => logic.stageSizeY;

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType) { }

    public void OnComboSkillPlay(long actionNumber) { }
}
