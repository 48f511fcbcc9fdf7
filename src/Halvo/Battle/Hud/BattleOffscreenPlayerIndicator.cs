/*
 * Points an arrow at each player who is outside the camera's view. Every frame UpdatePerFrame
 * looks for such players, gets an item for each from FindItem and places it with CalcPosition.
 * Afterwards each item updates itself, and those that were not placed in this frame become free
 * for reuse. The list of items grows on demand and is emptied only by Dispose.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Arrows at the edges of the screen for all who stand outside the picture.</summary>
public sealed class BattleOffscreenPlayerIndicator : Component, IUiComponent, IPerFrameUpdatableComponent
{
    /// <summary>Parts of the screen's width.</summary>
    const float EdgeDistance = 0.05f, StackDistance = 0.02f;

    [Layout] BattleOffscreenPlayerIndicatorItem itemTemplate = null!;
    [Layout] UiRect itemRoot = null!;

    readonly List<BattleOffscreenPlayerIndicatorItem> items = [];

    /// <summary>How many stand on each row already, left and right.</summary>
    int[,] counts = new int[0, 2];

    /// <summary>
    /// Null before Setup and after Dispose; UpdatePerFrame does nothing then.
    /// </summary>
    BattleLogic? logic;
    Camera camera3d = null!;
    BattleCameraController cameraController = null!;
    BattleGamePlayerController playerController = null!;
    /// <summary>
    /// One clock for all items, so their arrows swing in step whenever they appeared.
    /// </summary>
    float time;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => logic == null;

    public void Setup(BattleGamePlayerController playerController, BattleLogic logic, Camera camera3d, BattleCameraController cameraController)
    {
        (this.playerController, this.logic, this.camera3d, this.cameraController) = (playerController, logic, camera3d, cameraController);
        // Indexed by the player's row, which must stay below stageSizeY.
        counts = new int[logic.stageSizeY, 2];
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (logic == null) return;
        Array.Clear(counts);
        foreach (var player in playerController.players)
        {
            var (x, y) = (player.viewPosition.x, player.viewPosition.y);
            // Passed over are those shown as knocked out, those with a negative position, which
            // could not index counts either, and those in view.
            if (player.isKnockedOutInView || x < 0 || y < 0 || cameraController.IsBillboardVisible(x, y, -1)) continue;
            var item = FindItem(player, BattleUtil.ToWorldX(x) < cameraController.cameraX, logic.IsAlly(player.character));
            // Taken from the item and not from the camera's present position: an item keeps its
            // first side, and it must be counted where it is drawn.
            var side = item.isLeft ? 0 : 1;
            item.SetAnchoredPosition(CalcPosition(item.isLeft, y, counts[y, side]++));
        }
        // Must follow the loop above, because each item checks here whether it was placed and then
        // clears that mark.
        foreach (var item in items) item.UpdatePerFrame(time);
        time += deltaTime;
    }

    public void Dispose()
    {
        foreach (var item in items) item.Dispose();
        items.Clear();
        logic = null;
    }

    /// <summary>Side and colour stay as long as somebody is outside.</summary>
    BattleOffscreenPlayerIndicatorItem FindItem(BattleGamePlayer player, bool isLeft, bool isFriend)
    {
        BattleOffscreenPlayerIndicatorItem? free = null;
        // A free item does not end the search. The player's own item may come later in the list,
        // and stopping early would give him a second arrow.
        foreach (var item in items)
        {
            if (item.IsMatch(player)) return item;
            if (item.IsHidden()) free = item;
        }
        if (free == null)
        {
            free = SceneObject.Instantiate(itemTemplate, itemRoot.Object);
            // Records the cursor's resting place, so it has to run once, before the first
            // animation step moves the cursor.
            free.Setup();
            items.Add(free);
        }
        free.Set(player, isLeft, isFriend);
        return free;
    }

    /// <summary>At the height of the row's front edge, inside the wider of the two insets of the screen.</summary>
    Vector2 CalcPosition(bool isLeft, int stageY, int samePositionCount)
    {
        // Half a row is taken off: row 3 is measured at 2.5.
        var height = camera3d.WorldToScreen(new Vector3(0, 0, BattleUtil.ToWorldZ(stageY - 0.5f))).Y;
        float width = ScreenManager.width;
        var safe = ScreenManager.GetSafeArea(ScreenManager.width, ScreenManager.height);
        // With a width of 2000 and a safe area from 100 to 1900 this is 100 / 1800 + 0.05, about
        // 0.106. The arrows then stand about 211 pixels from either edge, equally far even if only
        // one side has a notch.
        var inset = Math.Max(safe.X, width - safe.Right) / safe.Width + EdgeDistance;
        // Arrows of the same row and side are stacked: at width 2000 each further one is 40 pixels
        // off the one before.
        var pixel = new Vector2(width * (isLeft ? inset : 1 - inset), height - samePositionCount * StackDistance * width);
        itemRoot.ScreenToLocal(pixel, BaseScene.instance!.camera2d, out var local);
        return local;
    }
}
