/*
 * Holds the master rows for spot grades, spot levels, meshes and areas. Grades and levels are
 * found by scanning the loaded rows for matching columns.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class SpotGradeMasterData : MasterRow<SpotGradeMasterData>
{
    public int gradeId { get; set; }
    public int maxLevel { get; set; }

    /// <summary>
    /// The first matching row wins; null when there is none.
    /// </summary>
    public static SpotGradeMasterData? GetByGradeId(int gradeId) => MasterData.spotgrademasters.FirstOrDefault(row => row.gradeId == gradeId);
}

/// <summary>
/// The total requirement adds up the steps from level 1 to this one: steps of 10, 20 and 30 give 60
/// at level 3. A missing row or a null step adds 0, and a negative level is raised to 0 because
/// Enumerable.Range throws on a negative count.
/// </summary>
public class SpotLevelMasterData : MasterRow<SpotLevelMasterData>
{
    public int gradeId { get; set; }
    public int level { get; set; }
    public int? requireRubyToNextLevel { get; set; }  // null at the highest level
    public int flagCount { get; set; }

    /// <summary>From the first level on.</summary>
    public int requireTotalRubyToNextLevel =>
        Enumerable.Range(1, Math.Max(level, 0)).Sum(step => GetByGradeId(gradeId, step)?.requireRubyToNextLevel ?? 0);

    public static SpotLevelMasterData? GetByGradeId(int gradeId, int level) =>
        MasterData.spotlevelmasters.FirstOrDefault(row => row.gradeId == gradeId && row.level == level);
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
