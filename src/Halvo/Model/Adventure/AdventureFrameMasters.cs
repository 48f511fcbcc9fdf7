namespace Halvo.Models.Data;

public partial class AdventureFrameSetMasterData : NamedMasterRow<AdventureFrameSetMasterData>
{
    public int frameCount { get; set; }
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
