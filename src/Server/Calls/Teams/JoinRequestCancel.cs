namespace Halvo.Server;

sealed class JoinRequestCancel() : PostCall("team/join_request/cancel")
{
    public override object? Answer(Request request)
    {
        request.World.Entries.Remove((new JoinRequests(request.World, request.Now).Sent(request.AccountId) ?? throw new Refusal(Error.RequestWithdrawn)).Id);
        return null;
    }
}
