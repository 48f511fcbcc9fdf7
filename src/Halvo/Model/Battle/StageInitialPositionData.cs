/*
 * Places one starting point on a stage's grid and assigns it to a side.
 */
namespace Halvo.Models.Data;

public partial class StageInitialPositionData : WithPointCoordinate
{
    public int x { get; set; }
    public int y { get; set; }
    public int stageId { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
}
