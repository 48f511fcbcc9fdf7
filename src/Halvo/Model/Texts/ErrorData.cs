/*
 * Plain master row that pairs an error's message with an action type.
 */
namespace Halvo.Models.Data;

public partial class ErrorData : MasterRow<ErrorData>
{
    public string name { get; set; }
    public Error.ActionType actionType { get; set; }
    public string message { get; set; }
}
