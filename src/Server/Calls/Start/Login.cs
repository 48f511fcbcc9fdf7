using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Turns the token of a device into a session. The older session of the account ends.</summary>
sealed class Login() : PostCall("login", Access.Challenge, refresh: true)
{
    public override object Answer(Request request)
    {
        var world = request.World;
        var account = world.Accounts.ByToken(request.Input.Text("token")) ?? throw new Refusal(Error.TokenUnknown);
        if (!account.HasAcceptedTerms) throw new Refusal(Error.TermsNotAccepted);
        var session = Secret.Text(32);
        world.Transactions.AfterCommit(() =>
        {
            world.Sockets.Close(account.Id);
            world.Sessions.Begin(account.Id, session);
        });
        return new LoginResponse { session = session };
    }
}
