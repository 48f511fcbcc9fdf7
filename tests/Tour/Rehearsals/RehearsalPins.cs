/*
 * Builds a canvas with a home area and one slot for each navigation icon of the stage, then ties
 * each icon to its slot and to a fighter. The icons call back here: selections, drops and state
 * changes are written to the battle's Told list, move targets go to the range view, and scrolling
 * and clicks go to the stage. Questions about the board are answered by the battle's logic.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour;

/// <summary>The pins of a rehearsal with their slots at the lower edge. Writes down what they tell.</summary>
public sealed class RehearsalPins : IBattleNaviManager
{
    readonly Rehearsal battle;
    readonly BattleRangeViewController view;

    public RehearsalPins(Rehearsal battle, BattleRangeViewController view)
    {
        (this.battle, this.view) = (battle, view);
        var camera = BaseScene.instance!.camera2d;
        var canvas = new SceneObject("Pins").Add<Canvas>();
        canvas.Camera = camera;
        var home = Place("Home", canvas.Object, new Vector2(-430, -270), new Vector2(230, 90));
        // Icons take their owners in this order, the own fighter last. There must be no more than
        // three icons, as Dequeue throws on an empty queue.
        var owners = new Queue<BattleCoreCharacter>([battle[2].character, battle[3].character, battle[RehearsalLogic.Me].character]);
        // Needs the canvas with its camera already set. It is worked out once and shared by the
        // icons.
        var distance = MathUtil.CalcPerPixelPlaneDistanceAgainstCanvas(canvas, camera, battle.stageScene.camera3d, 0.01f);
        foreach (var icon in battle.stageScene.naviIcons)
        {
            var owner = owners.Dequeue();
            // Slots.Count is read before the slot is added, so the three stand at x -75, 0 and 75
            // within the home area.
            var slot = Place("Slot", home, new Vector2(-75 + Slots.Count * 75, -40), new Vector2(70, 70));
            Slots.Add(slot.Rect);
            icon.Setup(battle.logic.battleType, owner.themeColor, camera, battle.stageScene.camera3d, slot.Rect, distance, this, home.Rect, forTutorial: false);
            icon.SetOwner(owner, battle.logic);
        }
        Canvas = canvas;
    }

    public Canvas Canvas { get; }

    public List<UiRect> Slots { get; } = [];

    public int stageSizeX => battle.stageSizeX;

    public BattleCoreCharacter? FindCharacterByPosition(int x, int y) => battle.logic.FindCharacterByPosition(x, y);

    public bool IsInStage(int x, int y) => battle.logic.IsInStage(x, y);

    public void OnSelect(BattleCoreCharacter.ThemeColor themeColor) => battle.Told.Add($"select {themeColor}");

    public void OnPut(BattleCoreCharacter owner, BattleCoreCharacter target) => battle.Told.Add($"{owner.id} to {target.id}");

    public void OnPut(BattleCoreCharacter owner, int x, int y) => battle.Told.Add($"{owner.id} to {x},{y}");

    public void OnIconStateChange(BattleCoreCharacter.ThemeColor themeColor, BattleNaviIcon.State state) => battle.Told.Add($"{themeColor} {state}");

    /// <summary>
    /// Hands the click on to the square beneath, so a disabled pin does not block the board.
    /// </summary>
    public void OnDisabledClick(int x, int y) => battle.stageScene.collider.FireClick(x, y);

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y) => view.ShowMoveTarget(themeColor, x, y);

    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => view.HideMoveTarget(themeColor);

    /// <summary>
    /// Called with a square off the board, it takes the marker away rather than leaving it on the
    /// last valid square.
    /// </summary>
    public void ShowMoveTargetSelecting(int x, int y)
    {
        if (IsInStage(x, y)) view.ShowMoveTargetSelecting(x, y);
        else view.HideMoveTargetSelecting();
    }

    public void HideMoveTargetSelecting() => view.HideMoveTargetSelecting();

    public void RequestScrollX(float amount) => battle.stageScene.cameraController.MoveX(amount);

    public void OnIconStickOnGround(BattleCoreCharacter target, bool forTutorial) => battle.Told.Add($"stuck on {target.id}");

    static SceneObject Place(string name, SceneObject parent, Vector2 at, Vector2 size)
    {
        var place = new SceneObject(name, parent);
        (place.Rect.AnchoredPosition, place.Rect.SizeDelta) = (at, size);
        return place;
    }
}
