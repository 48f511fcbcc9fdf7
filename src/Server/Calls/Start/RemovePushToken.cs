namespace Halvo.Server;

sealed class RemovePushToken() : PostCall("remove_push_token", Access.Challenge)
{
    public override object? Answer(Request request) => null;
}
