namespace Halvo.Server;

sealed class BreakUp() : PostCall("friend/break_up")
{
    public override object? Answer(Request request)
    {
        var id = request.Input.Long("target_user_id");
        if (!Friends.Are(request.Player, id)) throw new Refusal(Error.NotAFriend);
        new Friends(request.World, request.Now).BreakUp(request.AccountId, id);
        return null;
    }
}
