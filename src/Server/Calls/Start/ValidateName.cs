using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ValidateName() : GetCall("validate_name", Access.Open)
{
    public override object Answer(Request request) =>
        new ValidateNameResponse { isValidUserName = TypedText.IsName(request.Input.Text("user_name")) };
}
