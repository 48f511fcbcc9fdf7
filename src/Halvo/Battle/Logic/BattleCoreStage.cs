using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>The board of a battle. Its squares change with the waves of a quest, its ground stays.</summary>
public sealed class BattleCoreStage : IStageSizeProvider
{
    bool[,] _squares = new bool[0, 0];

    public BattleCoreStage(StageData stage, StageBackgroundData stageBackground)
    {
        texturePath = stageBackground.path;
        stageBackgroundId = stageBackground.id;
        UpdateSquares(stage);
    }

    public int stageId { get; private set; }

    public StageData stageData { get; private set; } = null!;

    public int stageBackgroundId { get; }

    public string texturePath { get; }

    public int sizeX => _squares.GetLength(0);

    public int sizeY => _squares.GetLength(1);

    public int stageSizeX => sizeX;

    public int stageSizeY => sizeY;

    public void UpdateSquares(StageData stage)
    {
        if (stage.id == stageId) return;
        (stageId, stageData, _squares) = (stage.id, stage, stage.GetStageSquares());
    }

    /// <summary>The cell must lie on the board.</summary>
    public bool IsMovable(int x, int y) => _squares[x, y];
}
