using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Signup() : PostCall("signup", Access.Challenge)
{
    public override object Answer(Request request)
    {
        var uuid = request.Input.Text("uuid");
        if (uuid.Length is < 8 or > 64) throw Refusal.Malformed();
        var account = request.World.Accounts.Create(uuid);
        new NewPlayer(request.World, request.Now).Create(account, request.World.OpenStart);
        return new SignupResponse { token = request.World.Accounts.Renew(account) };
    }
}
