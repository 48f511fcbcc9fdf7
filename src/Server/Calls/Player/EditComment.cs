namespace Halvo.Server;

sealed class EditComment() : PostCall("user/edit_comment", refresh: true)
{
    public override object? Answer(Request request)
    {
        request.Player.Comment = TypedText.Comment(request.Input.Text("comment"));
        return null;
    }
}
