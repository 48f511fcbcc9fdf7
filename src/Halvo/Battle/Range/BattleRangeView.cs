/*
 * Owns the marks on the board, makes them from the templates of the asset and updates them each
 * frame. Tiles and border pieces are pooled: hiding one frees it, and MakeTile or MakeBorder hands
 * it out again before making another. The lists grow as needed and are emptied in Dispose. The
 * other methods of the class work on these same lists, so adding to one while a lazy search over
 * it is running would break the loop.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Draws marks on cells. Each belongs to a fighter, or to nobody: the player's own ranges. So his ranges, the threats of several enemies and
/// what is being performed can lie on the same cells.
/// </summary>
public sealed partial class BattleRangeView : IPerFrameUpdatable
{
    readonly SceneObject _tileRoot;
    readonly IStageSizeProvider _stageSizeProvider;
    /// <summary>
    /// A tile is free when it is not shown, so no separate list of free ones is kept.
    /// </summary>
    readonly List<BattleRangeTile> _tiles = [];
    readonly List<BattleRangeTileBorder> _borders = [];
    readonly List<BattleMoveTarget> _moveTargets = [];
    readonly BattleMoveTargetSelecting _moveTargetSelecting;
    readonly BattleUnmovableSelfRangeTile _unmovableSelfTile;
    BattleTutorialMoveRangeTile? _tutorialMoveTile;
    /// <summary>
    /// Null once the view is disposed; MakeTile and MakeBorder need it to make anything new.
    /// </summary>
    BattleRangeViewAsset? _asset;

    public BattleRangeView(SceneObject tileRoot, BattleRangeViewAsset asset, IStageSizeProvider stageSizeProvider)
    {
        (_tileRoot, _asset, _stageSizeProvider) = (tileRoot, asset, stageSizeProvider);
        // Make hangs the mark under _tileRoot, so the fields have to be set before this.
        _unmovableSelfTile = Make(asset.unmovableSelfTile, SortingOrder.Normal);
        _unmovableSelfTile.Hide();
        _moveTargetSelecting = Make(asset.moveTargetSelecting, SortingOrder.Normal);
        _moveTargetSelecting.Hide();
    }

    /// <summary>How a cell appears: at once, fading in, or growing.</summary>
    public enum ShowType { None = 0, FadeIn = 1, Appear = 2 }

    /// <summary>
    /// A higher order lies on top, so from the bottom up: the enemy's warning, a skill being
    /// performed, the player's ranges, then the threat.
    /// </summary>
    public static class SortingOrder
    {
        public const int Base = BattleStage.SortingOrder.RangeView;
        public const int AttackWarning = -25999;
        public const int NonSelfSkill = -25998;
        public const int Normal = -25996;

        /// <summary>Over the player's own ranges: he can go there, but he is warned.</summary>
        public const int Threat = -25991;
        public const int MoveTargeting = BattleStage.SortingOrder.OverAvatarShadow;
    }

    public bool IsDisposed => _asset == null;

    public void UpdatePerFrame(float deltaTime)
    {
        // A tile whose fade-out ends here hides itself, which frees it but leaves the list
        // unchanged.
        foreach (var tile in _tiles)
            if (tile.shown) Update(tile, deltaTime);
        foreach (var target in _moveTargets)
            if (target.shown) Update(target, deltaTime);
        foreach (var border in _borders)
            if (border.shown) Update(border, deltaTime);
        Update(_unmovableSelfTile, deltaTime);
        Update(_moveTargetSelecting, deltaTime);
        Update(_tutorialMoveTile, deltaTime);
    }

    /// <summary>Everything made here goes with the view.</summary>
    public void Dispose()
    {
        if (IsDisposed) return;
        _asset = null;
        // Border pieces hang under tiles, so they are destroyed before the tiles are.
        foreach (var border in _borders)
        {
            border.Dispose();
            border.Object.Destroy();
        }
        foreach (var tile in (IEnumerable<BattleTile?>)[.. _tiles, .. _moveTargets, _unmovableSelfTile, _tutorialMoveTile, _moveTargetSelecting])
        {
            // The tutorial tile is null if it was never shown.
            if (tile == null) continue;
            tile.Dispose();
            tile.Object.Destroy();
        }
        _tiles.Clear();
        _borders.Clear();
        _moveTargets.Clear();
    }

    T Make<T>(T template, int sortingOrder) where T : BattleTile
    {
        var made = SceneObject.Instantiate(template, _tileRoot);
        // Setup runs before the order is set, and for a range tile it means Hide, so a new one
        // starts out free, with zero alpha.
        made.Setup();
        made.SetSortingOrder(sortingOrder);
        return made;
    }

    /// <summary>
    /// The tile comes back still marked as free and, if used before, with its old order. The caller
    /// must set the order and call Show before asking for another, or it gets the same tile twice.
    /// </summary>
    BattleRangeTile MakeTile()
    {
        foreach (var free in _tiles)
            if (!free.shown) return free;
        var tile = Make(_asset!.tile, SortingOrder.Normal);
        _tiles.Add(tile);
        return tile;
    }

    BattleRangeTileBorder MakeBorder()
    {
        var border = _borders.Find(static free => !free.shown);
        if (border == null) _borders.Add(border = SceneObject.Instantiate(_asset!.border, _tileRoot));
        // Shown at once, so that the next call does not pick it again. Until it is configured it
        // still has the owner and the cell of its last use.
        border.Show();
        return border;
    }

    static void Update(IPerFrameUpdatableComponent? mark, float deltaTime) => PerFrameUpdatable.UpdatePerFrame(mark, deltaTime);
}
