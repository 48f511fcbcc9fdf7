using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class AdventureFrameSetMasterData : NamedMasterRow<AdventureFrameSetMasterData>
{
    public int frameCount { get; set; }

    /// <summary>In the order of the table: scripts count frames by it.</summary>
    public List<AdventureFrameMasterData> GetFramesData() =>
        MasterData.adventureframemasters.Where(row => row.adventureFrameSetId == id).ToList();
}

public class AdventureFrameMasterData : MasterRow<AdventureFrameMasterData>
{
    public int adventureFrameSetId { get; set; }
    public float centerX { get; set; }
    public float centerY { get; set; }
    public float width { get; set; }
    public float height { get; set; }
    public int sortOrder { get; set; }
    public Adventure.FrameTween frameTween { get; set; }
}
