using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RequestChallenge() : GetCall("request_challenge", Access.Open)
{
    public override object Answer(Request request) =>
        new ChallengeResponse { challenge = request.World.Challenges.Issue(request.World.Clock.UnixSeconds) };
}
