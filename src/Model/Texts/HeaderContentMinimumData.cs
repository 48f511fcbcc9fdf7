/*
 * A master row of three strings: key, title and description.
 */
namespace Halvo.Models.Data;

public class HeaderContentMinimumData : MasterRow<HeaderContentMinimumData>
{
    public string contentKey { get; set; }
    public string title { get; set; }
    public string description { get; set; }
}
