/*
 * Master row for a starting cell on a stage, tied to one side, with a search over the whole table.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class StageInitialPositionData : WithPointCoordinate
{
    public int x { get; set; }
    public int y { get; set; }
    public int stageId { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }

    /// <summary>
    /// Runs lazily, scanning the table anew on each enumeration and yielding matches in table
    /// order; without a match the sequence is empty, not null.
    /// </summary>
    public static IEnumerable<StageInitialPositionData> Find(int stageId, BattleRoom.StageSide stageSide)
    {
        foreach (var row in MasterData.stageinitialpositions)
            if (row.stageId == stageId && row.stageSide == stageSide)
                yield return row;
    }

    public override string ToString() => $"({x},{y})";
}
