/*
 * A master row that pairs an explanation with a path.
 */
namespace Halvo.Models.Data;

public class TipMasterData : MasterRow<TipMasterData>
{
    public string explanation { get; set; }
    public string path { get; set; }
}
