using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class StageData : MasterRow<StageData>, IStageSizeProvider
{
    private bool[,]? _usable;
    private int _sizeX;

    public string name { get; set; }
    /// <summary>Rows of squares; rows may differ in length.</summary>
    public List<List<StageSquareData>> squares { get; set; }

    public int stageSizeX
    {
        get
        {
            if (_sizeX == 0 && squares is not null)
                foreach (var row in squares)
                    _sizeX = Math.Max(_sizeX, row.Count);
            return _sizeX;
        }
    }

    public int stageSizeY => squares?.Count ?? 0;

    /// <summary>Which squares can be stood on, by [x, y]. The table is kept; nobody changes it.</summary>
    public bool[,] GetStageSquares()
    {
        if (_usable is not null)
            return _usable;
        var usable = new bool[stageSizeX, stageSizeY];
        for (var y = 0; y < stageSizeY; y++)
            for (var x = 0; x < squares![y].Count; x++)
                usable[x, y] = squares[y][x].squareType == Stage.SquareType.Normal;
        return _usable = usable;
    }
}

public class StageSquareData
{
    public Stage.SquareType squareType { get; set; }
}
