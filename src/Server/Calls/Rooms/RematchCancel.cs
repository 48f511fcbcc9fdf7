namespace Halvo.Server;

sealed class RematchCancel(string path) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        var (lobby, member) = RematchAccept.Former(request);
        LobbyHost.Of(request.World, lobby, request.Now).Refuse(member);
        return null;
    }
}
