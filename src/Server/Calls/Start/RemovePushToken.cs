namespace Halvo.Server;

/// <summary>A device that names its account wants no more notices.</summary>
sealed class RemovePushToken() : PostCall("remove_push_token", Access.Challenge)
{
    public override object? Answer(Request request)
    {
        if (request.World.Accounts.ByToken(request.Input.Text("token")) is { } account) request.World.FindPlayer(account.Id)?.Settings.PushTokens.Clear();
        return null;
    }
}
