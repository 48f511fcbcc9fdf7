/*
 * Plain master row for an agreement text, with a type and a sort order.
 */
namespace Halvo.Models.Data;

public partial class AgreementData : MasterRow<AgreementData>
{
    public string type { get; set; }
    public int sortOrder { get; set; }
    public string title { get; set; }
    public string content { get; set; }
}
