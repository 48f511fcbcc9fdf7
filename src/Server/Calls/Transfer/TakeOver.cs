namespace Halvo.Server;

/// <summary>A user code alone proves nothing, so nothing is handed over for it.</summary>
sealed class TakeOver() : PostCall("user/take_over", Access.Challenge)
{
    public override object Answer(Request request) => throw new Refusal(Error.NoSuchUser);
}
