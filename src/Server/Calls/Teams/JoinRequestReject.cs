namespace Halvo.Server;

sealed class JoinRequestReject() : PostCall("team/join_request/reject")
{
    public override object? Answer(Request request)
    {
        request.World.Entries.Remove(JoinRequestAccept.Asked(request).Id);
        return null;
    }
}
