/*
 * Describes the unchanging side of a spot, such as its map position and neighbours, and leads on
 * to its grade and background rows.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class SpotData : MasterRow<SpotData>
{
    public string name { get; set; }
    public string description { get; set; }
    public int stageId { get; set; }
    public Spot.SpotType spotType { get; set; }
    public int rarity { get; set; }
    public int gradeId { get; set; }
    public List<int> adjacentSpotIds { get; set; }
    public int mapX { get; set; }
    public int mapY { get; set; }
    public int adventureBackgroundId { get; set; }

    /// <summary>
    /// Matched on the row's gradeId column, unlike the background below, which goes through Get.
    /// </summary>
    public SpotGradeMasterData? spotGradeMasterData => SpotGradeMasterData.GetByGradeId(gradeId);

    public AdventureBackgroundMasterData? adventureBackgroundMasterData => AdventureBackgroundMasterData.Get(adventureBackgroundId);
}
