/*
 * A master row of strings only; even year and date are text, not numbers.
 */
namespace Halvo.Models.Data;

public class TaleMasterData : MasterRow<TaleMasterData>
{
    public string assetbundleName { get; set; }
    public string year { get; set; }
    public string date { get; set; }
    public string title { get; set; }
    public string description { get; set; }
}
