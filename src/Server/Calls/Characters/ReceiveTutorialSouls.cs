namespace Halvo.Server;

sealed class ReceiveTutorialSouls() : PostCall("character/growth/receive_tutorial_souls", refresh: true)
{
    public override object? Answer(Request request)
    {
        TutorialSouls.Give(request);
        return null;
    }
}
