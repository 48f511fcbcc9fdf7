using System.Collections.Generic;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Battles;

/// <summary>Stands where the game master of a battle does, and writes down what the controls ask of it.</summary>
public sealed class SampleGame : IBattleControlsMaster
{
    readonly SampleBattle battle;

    public SampleGame(BattleStageScene stage, Battle.Type type = Battle.Type.Gvg)
    {
        stageScene = stage;
        battle = new SampleBattle(new BattleLogic.Callbacks
        {
            onSkillAccept = skill => actionButtonWindow.OnSkillAccept(skill), onSkillReject = (skill, cell) => actionButtonWindow.OnSkillReject(skill, cell),
            onMoveAccept = () => actionButtonWindow.OnMoveAccept(), onMoveReject = cell => actionButtonWindow.OnMoveReject(cell),
            onAfterSkillPositionMismatch = (skill, cell) => actionButtonWindow.OnAfterSkillPositionMismatch(skill, cell),
            onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { }, onBurstRequest = _ => { }, onBurstRequestFail = () => actionButtonWindow.OnBurstRequestFail(),
        }, type);
        playerController = stage.CreateGamePlayerController();
        playerController.SetLogic(battle);
        effectController = stage.CreateEffectController();
    }

    public SampleBattle Server => battle;

    public List<string> Asked => battle.Asked;

    public HashSet<BattleGameMaster.PauseSlot> Pauses { get; } = [];

    public BattleLogic logic => battle;

    public BattleStageScene stageScene { get; }

    public BattleGamePlayerController playerController { get; }

    public BattleEffectController effectController { get; }

    public BattleOverAvatarUiManager? overAvatarUiManager => null;

    public IBattleControls? controls => actionButtonWindow;

    public BattleActionButtonWindow actionButtonWindow { get; set; } = null!;

    public IOverAvatarUiLocator? emoticonMenu => null;

    public int stageSizeX => battle.stageSizeX;

    public int stageSizeY => battle.stageSizeY;

    public void PreMove(int x, int y, bool isCancelling) => Asked.Add($"{(isCancelling ? "walk back to" : "walk to")} {x},{y}");

    public void SetPause(BattleGameMaster.PauseSlot slot, bool paused)
    {
        if (paused) Pauses.Add(slot);
        else Pauses.Remove(slot);
    }

    public void SendEmoticon(string name) => Asked.Add($"say {name}");

    public void OnReserveTileClick(int x, int y) => Asked.Add($"enter at {x},{y}");

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType) =>
        Asked.Add($"{type} of {performer?.name}");

    public void OnComboSkillPlay(long actionNumber) { }

    public void SetTurn(bool ours)
    {
        if (!ours) actionButtonWindow.OnOrderTimeEnd();
        battle.SetTurn(ours);
        actionButtonWindow.OnDidOrderStart();
    }

    /// <summary>One frame of the battle.</summary>
    public void Step(float deltaTime)
    {
        battle.UpdatePerFrame(deltaTime);
        PerFrameUpdatable.UpdatePerFrame(stageScene, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(actionButtonWindow, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(playerController, deltaTime);
    }
}
