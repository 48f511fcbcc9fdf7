using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A device that already plays gets a new token; the older one ends.</summary>
sealed class PreSignup() : PostCall("pre_signup", Access.Challenge)
{
    public override object Answer(Request request)
    {
        var accounts = request.World.Accounts;
        return accounts.ByUuid(request.Input.Text("uuid")) is { } account
            ? new PreSignupResponse { isRegistered = true, token = accounts.Renew(account) }
            : new PreSignupResponse();
    }
}
