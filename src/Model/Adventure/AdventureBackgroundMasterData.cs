using System.Linq;

namespace Halvo.Models.Data;

public class AdventureBackgroundMasterData : NamedMasterRow<AdventureBackgroundMasterData>
{
    public string path { get; set; }
    public Background.Pivot smallSizePivot { get; set; }

    /// <summary>Other screens know backgrounds by their picture.</summary>
    public static AdventureBackgroundMasterData? GetByABName(string abName) =>
        MasterData.adventurebackgroundmasters.FirstOrDefault(row => row.path == abName);
}
