namespace Halvo.Server;

sealed class TeamComment() : PostCall("user/team/edit_comment", refresh: true)
{
    public override object? Answer(Request request)
    {
        Teams.LedOrAssisted(request).Comment = TypedText.Comment(request.Input.Text("comment"));
        return null;
    }
}
