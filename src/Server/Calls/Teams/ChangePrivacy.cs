namespace Halvo.Server;

sealed class ChangePrivacy() : PostCall("user/team/change_privacy_type", refresh: true)
{
    public override object? Answer(Request request)
    {
        Teams.Led(request).IsPrivate = request.Input.Flag("is_private");
        return null;
    }
}
