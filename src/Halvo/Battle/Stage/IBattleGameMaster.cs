using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The running battle as those on its stage see it. The game has <see cref="BattleGameMaster"/>; tests and samples have one that only
/// keeps a board. What takes this instead of the real one can be shown on a stage of its own.
/// </summary>
public interface IBattleGameMaster : IStageSizeProvider
{
    BattleLogic logic { get; }

    BattleStageScene stageScene { get; }

    BattleGamePlayerController playerController { get; }

    BattleEffectController effectController { get; }

    /// <summary>Plates and buttons that follow the fighters. Absent where nobody shows any.</summary>
    BattleOverAvatarUiManager? overAvatarUiManager { get; }

    /// <summary>The player's buttons and cards. Absent where nobody plays.</summary>
    IBattleControls? controls { get; }

    void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType);

    void OnComboSkillPlay(long actionNumber);
}
