namespace Halvo.Server;

static class StartCalls
{
    public static readonly Call[] All =
    [
        new Endpoint(), new RequiredVersion(), new RequestChallenge(), new Ping(), new ValidateName(),
        new PreSignup(), new Signup(), new AcceptTermsOfService(), new Login(), new RemovePushToken(), new CheckDevice(),
        new ReportError(),
    ];
}
