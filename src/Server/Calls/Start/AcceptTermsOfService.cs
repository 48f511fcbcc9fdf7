namespace Halvo.Server;

sealed class AcceptTermsOfService() : PostCall("accept_terms_of_service", Access.Challenge)
{
    public override object? Answer(Request request)
    {
        var accounts = request.World.Accounts;
        accounts.AcceptTerms(accounts.ByToken(request.Input.Text("token")) ?? throw new Refusal(Error.TokenUnknown));
        return null;
    }
}
