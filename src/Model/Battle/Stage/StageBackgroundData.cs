/*
 * Master row that gives a stage background its name and path.
 */
namespace Halvo.Models.Data;

public class StageBackgroundData : MasterRow<StageBackgroundData>
{
    public string name { get; set; }
    public string path { get; set; }
}
