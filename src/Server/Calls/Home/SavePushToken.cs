namespace Halvo.Server;

/// <summary>Taken note of; nothing is ever sent to a phone.</summary>
sealed class SavePushToken(string path, string name) : PostCall(path)
{
    const int MaxLength = 4096;

    public override object? Answer(Request request)
    {
        var token = request.Input.Text(name);
        if (token.Length > MaxLength) throw Refusal.Malformed();
        request.Player.Settings.PushTokens[name] = token;
        return null;
    }
}
