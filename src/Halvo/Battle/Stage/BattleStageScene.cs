/*
 * Owns the parts of a battle's space and passes each frame on to them. CoLoad fills the board, and
 * SetupAfterBattleGameMasterInitialized then builds the camera controller and the pins from the
 * game master; UpdatePerFrame needs that controller, so it may only run afterwards. The Create
 * methods hand out controllers that draw under this scene's roots. Dispose takes down the pins,
 * the board and the touch handling, and a null stage marks the scene as disposed.
 */
using System;
using System.Collections;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Everything of a battle that stands in space: the board, those on it, the camera and the pins. It asks nobody for its neighbours;
/// the game master hands them over.
/// </summary>
public sealed partial class BattleStageScene : SceneRoot, IPerFrameUpdatableComponent
{
    const int PinsOfOnlineBattle = 3, PinsOfQuest = 2;

    [Layout] Camera stageCamera = null!;
    [Layout] SceneObject rangeViewRoot = null!;
    [Layout] BattleRangeViewAsset rangeViewAsset = null!;
    [Layout] BattleMoveToArrow moveToArrow = null!;
    [Layout] BattleGamePlayer playerTemplate = null!;
    [Layout] SceneObject playerRoot = null!;
    [Layout] SceneObject effectRoot = null!;
    [Layout] BattleNaviIcon naviIconTemplate = null!;
    [Layout] SceneObject naviIconRoot = null!;

    [Layout] public BattleStage? stage { get; private set; }

    /// <summary>The last seconds, on the ground below fighters and lit cells.</summary>
    [Layout] public SpriteRenderer countdown { get; private set; } = null!;

    [Layout] public BattleStageCollider collider { get; private set; } = null!;

    [Layout] public Camera camera3d { get; private set; } = null!;

    [Layout] public BattleStageFilter filter { get; private set; } = null!;

    [Layout] public BattleCameraShaker cameraShaker { get; private set; } = null!;

    /// <summary>
    /// Null until the setup has run; UpdatePerFrame and ChangeStage use it without a check.
    /// </summary>
    public BattleCameraController cameraController { get; set; } = null!;

    /// <summary>
    /// Empty rather than null before the setup and after Dispose, so loops over it need no check.
    /// </summary>
    public BattleNaviIcon[] naviIcons { get; private set; } = [];

    /// <summary>For marks of developers on the board. Whoever sets it ends its frames; it goes with the stage.</summary>
    public DebugPrimitiveRenderer3D? debugPrimitiveRenderer3D { get; set; }

    /// <summary>In the one quest that teaches pins.</summary>
    public BattleNaviIcon? tutorialNaviIcon { get; private set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => stage == null;

    public IEnumerator CoLoad(BattleCoreStage coreStage, bool isArena)
    {
        yield return stage!.CoLoad(coreStage, isArena);
    }

    /// <param name="onColliderClick">A tap on the board that nobody made use of.</param>
    public void SetupAfterBattleGameMasterInitialized(IBattleGameMaster gameMaster, Action onColliderClick)
    {
        cameraController = new BattleCameraController(camera3d, collider, gameMaster, stageCamera);
        moveToArrow.Setup();
        collider.Setup(camera3d, onColliderClick);
        naviIcons = new BattleNaviIcon[CountPins(gameMaster.logic.battleType)];
        // These pins are still without colour, owner or slot; BattleNaviIcon.Setup and SetOwner
        // must follow before one can show.
        for (var i = 0; i < naviIcons.Length; i++) naviIcons[i] = CreateNaviIcon();
        // Kept apart from naviIcons, so updating and removing have to deal with it separately.
        if (BattleTutorialManager.IsTutorial(gameMaster.logic.questId, BattleTutorialManager.Scenario.Second)) tutorialNaviIcon = CreateNaviIcon();
    }

    /// <summary>The next wave has other squares.</summary>
    public void ChangeStage(BattleCoreStage coreStage)
    {
        cameraController.UpdateStageSize();
        stage!.CreateSquares(coreStage);
    }

    public BattleRangeViewController CreateRangeViewController(IBattleGameMaster gameMaster) => new(gameMaster, rangeViewRoot, rangeViewAsset, moveToArrow);

    /// <summary>Marks without a battle.</summary>
    public BattleRangeView CreateRangeView(IStageSizeProvider size) => new(rangeViewRoot, rangeViewAsset, size);

    public BattleGamePlayerController CreateGamePlayerController() => new(playerTemplate, playerRoot);

    public BattleEffectController CreateEffectController() => new(effectRoot);

    public void ShakeCamera() => cameraShaker.ShakeCamera();

    public void ShakeCamera(int level) => cameraShaker.ShakeCamera(level);

    public void UpdatePerFrame(float deltaTime)
    {
        // The camera goes first, so that the board arranges itself by this frame's cameraX. The
        // collider applies its queued touches only later, so whatever reads its pointers during
        // the camera's step sees them as the last frame left them.
        PerFrameUpdatable.UpdatePerFrame(cameraController, deltaTime);
        stage?.UpdatePerFrame(deltaTime, cameraController.cameraX);
        PerFrameUpdatable.UpdatePerFrame(collider, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(filter, deltaTime);
        foreach (var icon in naviIcons) PerFrameUpdatable.UpdatePerFrame(icon, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(tutorialNaviIcon, deltaTime);
    }

    public void Dispose()
    {
        // Format calls Dispose as well, so a second call must end here, before stage is used as if
        // it were there.
        if (IsDisposed) return;
        foreach (var icon in naviIcons) Remove(icon);
        if (tutorialNaviIcon != null) Remove(tutorialNaviIcon);
        (naviIcons, tutorialNaviIcon) = ([], null);
        stage!.Dispose();
        // From here on IsDisposed is true.
        stage = null;
        debugPrimitiveRenderer3D?.Dispose();
        debugPrimitiveRenderer3D = null;
        // Also gives back the global drag threshold that the collider's Setup replaced.
        collider.Dispose();
        cameraShaker.Dispose();
        // Still null when the scene goes before its setup has run.
        cameraController?.Dispose();
    }

    protected override void Format()
    {
        Dispose();
        base.Format();
    }

    static int CountPins(Battle.Type type)
    {
        Debug.Assert(type is Battle.Type.Gvg or Battle.Type.Pve, "A battle without a type has no pins.");
        // Three pins for Gvg, two for Pve; another type gets 0 and so an empty array, where the
        // assertion does not stop it first.
        return type switch { Battle.Type.Gvg => PinsOfOnlineBattle, Battle.Type.Pve => PinsOfQuest, _ => 0 };
    }

    BattleNaviIcon CreateNaviIcon()
    {
        var icon = SceneObject.Instantiate(naviIconTemplate, naviIconRoot);
        // Tilts the pin as the camera is tilted now. The angle is taken once, so a later change of
        // it needs another call of UpdateBillboard.
        icon.UpdateBillboard(camera3d.Placement.LocalAngles.X);
        return icon;
    }

    static void Remove(BattleNaviIcon icon)
    {
        // Dispose makes the pin's IsDisposed true, so whoever still holds it can tell that it is
        // gone.
        icon.Dispose();
        icon.Object.Destroy();
    }
}
