namespace Halvo.Server;

sealed class RematchCancel(string path) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        if (RematchAccept.Former(request) is var (lobby, member)) LobbyHost.Of(request.World, lobby, request.Now).Refuse(member);
        return null;
    }
}
