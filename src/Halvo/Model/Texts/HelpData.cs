namespace Halvo.Models.Data;

public partial class HelpData : MasterRow<HelpData>
{
    public int helpId { get; set; }  // the help item; several rows may share it, one per platform
    public string title { get; set; }
    public int parentId { get; set; }  // 0 for a top-level category
    public Platform.Number platformNumber { get; set; }
    public string osVersion { get; set; }
    public string body { get; set; }
}
