namespace Halvo.Server;

/// <summary>Taken note of; nothing is ever sent to a phone.</summary>
sealed class SavePushToken(string path, string name) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        request.Input.Text(name);
        return null;
    }
}
