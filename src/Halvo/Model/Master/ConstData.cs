/*
 * Pairs a text key with an integer constant value.
 */
namespace Halvo.Models.Data;

public partial class ConstData
{
    public string constantKey { get; set; }
    public int constantValue { get; set; }
}
