/*
 * Defines spot grades, levels, meshes and areas. A grade caps the level through maxLevel, and
 * gradeId with level selects the level row.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SpotGradeMasterData : MasterRow<SpotGradeMasterData>
{
    public int gradeId { get; set; }
    public int maxLevel { get; set; }
}

public partial class SpotLevelMasterData : MasterRow<SpotLevelMasterData>
{
    public int gradeId { get; set; }
    public int level { get; set; }
    /// <summary>
    /// Sits on the current level's row: the row for level 2 holds the cost of reaching 3.
    /// </summary>
    public int? requireRubyToNextLevel { get; set; }  // null at the highest level
    public int flagCount { get; set; }
}

public class SpotMeshMasterData : MasterRow<SpotMeshMasterData>
{
    public List<int> vertexSpotIds { get; set; }
}

public class AreaData : MasterRow<AreaData>
{
    public string name { get; set; }
    public int factionId { get; set; }
}
