namespace Halvo.Server;

sealed class Userinfo() : GetCall("userinfo")
{
    public override object Answer(Request request) => UserinfoView.Of(request.World, request.Player, request.Now);
}
