using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Emoticon(string path, bool isPublic) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        var type = request.Input.Int(isPublic ? "public_emoticon_type" : "private_emoticon_type");
        // In a quest there is nobody to show it to.
        if ((Battle.Type)request.Input.Int("battle_type") == Battle.Type.Pve) return null;
        var bout = OnlineBattles.Find(request);
        var sender = bout.Find(request.Input.Long("battle_character_id"));
        if (sender?.UserId != request.AccountId) throw Refusal.Malformed();
        new OnlineCourse(request.World, bout, request.Now).ShowEmoticon(sender, type, isPublic);
        return null;
    }
}
