using System;
using System.Collections;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Everything of a battle that stands in space: the board, those on it, the camera and the pins.</summary>
public sealed partial class BattleStageScene : SceneRoot, IPerFrameUpdatableComponent
{
    [Layout] public BattleStage? stage { get; private set; }
    [Layout] public BattleStageCollider collider { get; private set; } = null!;
    [Layout] public Camera camera3d { get; private set; } = null!;
    [Layout] public BattleStageFilter filter { get; private set; } = null!;
    [Layout] public BattleCameraShaker cameraShaker { get; private set; } = null!;

    public BattleCameraController cameraController { get; set; } = null!;

    public BattleNaviIcon[] naviIcons { get; private set; } = [];

    public BattleNaviIcon? tutorialNaviIcon { get; private set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => stage == null;

    public IEnumerator CoLoad(BattleCoreStage coreStage, bool isArena) { yield return stage!.CoLoad(coreStage, isArena); }

    /// <param name="onColliderClick">A tap on the board that nobody made use of.</param>
    public void SetupAfterBattleGameMasterInitialized(IBattleGameMaster gameMaster, Action onColliderClick) { }

    /// <summary>The next wave has other squares.</summary>
    public void ChangeStage(BattleCoreStage coreStage) { }

    public BattleRangeViewController CreateRangeViewController(IBattleGameMaster gameMaster) => new(gameMaster, null!, null!, null!);

    public BattleGamePlayerController CreateGamePlayerController() => new(null!, null!);

    public BattleEffectController CreateEffectController() => null!;

    public void ShakeCamera() => cameraShaker.ShakeCamera();

    public void ShakeCamera(int level) => cameraShaker.ShakeCamera(level);

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => stage = null;

    protected override void Format()
    {
        Dispose();
        base.Format();
    }
}
