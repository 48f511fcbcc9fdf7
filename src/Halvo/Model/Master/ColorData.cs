/*
 * Names a colour and gives its code as text.
 */
namespace Halvo.Models.Data;

public class ColorData : MasterRow<ColorData>
{
    public string name { get; set; }
    public string code { get; set; }
}
