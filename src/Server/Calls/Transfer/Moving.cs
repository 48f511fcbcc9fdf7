namespace Halvo.Server;

/// <summary>An account goes to another device; its tokens and sessions end.</summary>
static class Moving
{
    public static void To(Request request, Account account, string uuid)
    {
        if (uuid.Length is < 8 or > 64) throw Refusal.Malformed();
        var world = request.World;
        world.Accounts.Move(account, uuid);
        world.Transactions.AfterCommit(() =>
        {
            world.Sessions.End(account.Id);
            world.Sockets.Close(account.Id);
        });
    }
}
