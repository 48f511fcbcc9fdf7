/*
 * Lays out the board cell by cell: a square where a character can move, an obstacle elsewhere.
 * Create may be called again for another stage and reuses the sprites of the last one, destroying
 * what is left over. Afterwards SetXOffset shifts the obstacles with the scrolling stage, and
 * Highlight and Unhighlight change only the drawing order of squares.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Util;

namespace Halvo;

/// <summary>The squares of the board, the line around them, and what lies where nobody can stand.</summary>
public sealed class BattleStageSquares : Component
{
    /// <summary>By background; white for the others.</summary>
    static readonly uint[] obstacleColors =
        [0x000000, 0xC6D6FF, 0xFFE1AD, 0x749FFF, 0xFFE1AD, 0xDBDBDB, 0xDBDBDB, 0xDBDBDB, 0xDBDBDB, 0xBCE3FB, 0xDBDBDB];

    [Layout] SpriteRenderer squareTemplate = null!;
    [Layout] SpriteRenderer obstacleTemplate = null!;
    [Layout] SceneObject obstaclesRoot = null!;
    [Layout] BattleStageFrame frame = null!;

    /// <summary>They take turns.</summary>
    [Layout] Color[] squareColors = [];

    readonly List<SpriteRenderer> _obstacles = [];
    /// <summary>
    /// Null marks a cell with an obstacle. The empty grid at the start lets the loops and bounds
    /// checks work before the first Create.
    /// </summary>
    SpriteRenderer?[,] _squares = new SpriteRenderer?[0, 0];
    float _offsetXAtCreateSquare;

    /// <summary>A board of the usual size or a larger one can be seen.</summary>
    public bool coversGround => Object.Active && _squares.GetLength(0) >= 8 && _squares.GetLength(1) >= 5;

    public void Create(BattleCoreStage coreStage, float offsetX)
    {
        _offsetXAtCreateSquare = offsetX;
        // The old squares have to be gathered before the grid is replaced, or nothing would refer
        // to them any more.
        var free = new Queue<SpriteRenderer>();
        foreach (var square in _squares)
            if (square != null) free.Enqueue(square);
        _squares = new SpriteRenderer?[coreStage.sizeX, coreStage.sizeY];
        var obstacles = 0;
        for (var x = 0; x < coreStage.sizeX; x++)
            for (var y = 0; y < coreStage.sizeY; y++)
                if (coreStage.IsMovable(x, y)) _squares[x, y] = PlaceSquare(free.Count > 0 ? free.Dequeue() : SceneObject.Instantiate(squareTemplate, Object), x, y);
                else PlaceObstacle(obstacles++, x, y);
        foreach (var square in free) square.Object.Destroy();
        // Obstacles are reused from the front of the list. If there were 5 and 2 are needed, those
        // at 2, 3 and 4 are destroyed, then dropped from the list.
        for (var i = obstacles; i < _obstacles.Count; i++) _obstacles[i].Object.Destroy();
        _obstacles.RemoveRange(obstacles, _obstacles.Count - obstacles);
        var id = coreStage.stageBackgroundId;
        foreach (var obstacle in _obstacles) obstacle.Color = ColorUtil.MakeA1(id >= 0 && id < obstacleColors.Length ? obstacleColors[id] : 0xFFFFFF);
        obstaclesRoot.Placement.LocalPosition = Vector3.Zero;
        frame.Draw(coreStage.sizeX, coreStage.sizeY);
    }

    /// <summary>Obstacles stay at their place on the ground while the stage scrolls.</summary>
    public void SetXOffset(float x)
    {
        // Only the way since Create counts, as the obstacles were placed on their cells at that
        // offset: created at 10 and now at 7, the root stands at -3.
        if (_obstacles.Count > 0) obstaclesRoot.Placement.LocalPosition = new Vector3(x - _offsetXAtCreateSquare, 0, 0);
    }

    public void Highlight(int x, int y)
    {
        // Cells off the board and cells with an obstacle are passed over, so callers need not
        // check.
        if (x >= 0 && y >= 0 && x < _squares.GetLength(0) && y < _squares.GetLength(1) && _squares[x, y] is { } square) square.Order = BattleStage.SortingOrder.AvatarShadow;
    }

    public void Unhighlight()
    {
        foreach (var square in _squares)
            if (square != null) square.Order = BattleStage.SortingOrder.Squares;
    }

    SpriteRenderer PlaceSquare(SpriteRenderer square, int x, int y)
    {
        // With two colours this gives a chequerboard. At least one colour has to be set, or the
        // remainder divides by zero.
        square.Color = squareColors[(x + y) % squareColors.Length];
        // A reused square may still be highlighted from the last board.
        square.Order = BattleStage.SortingOrder.Squares;
        square.Placement.LocalPosition = BattleUtil.ToWorldPosition(x, y);
        return square;
    }

    void PlaceObstacle(int index, int x, int y)
    {
        // The index grows by one from 0 during Create, so it is at most the list's length and one
        // new obstacle is enough.
        if (index == _obstacles.Count) _obstacles.Add(SceneObject.Instantiate(obstacleTemplate, obstaclesRoot));
        _obstacles[index].Order = BattleStage.SortingOrder.Obstacle;
        _obstacles[index].Placement.LocalPosition = BattleUtil.ToWorldPosition(x, y);
    }
}
