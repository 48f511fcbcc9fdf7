namespace Halvo.Server;

sealed class EditName() : PostCall("user/edit_name", refresh: true)
{
    public override object? Answer(Request request)
    {
        request.Player.Name = TypedText.Name(request.Input.Text("name"));
        return null;
    }
}
