using System.Collections.Generic;
using System.Text.RegularExpressions;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Codes that players copy elsewhere and paste into a chat: there they become ways to what they name.</summary>
static partial class ChatCodes
{
    const int Most = 3;

    /// <summary>What names nothing stays in the text as it is.</summary>
    public static (string Text, List<ChatReferenceData> Found) Read(Request request, string message)
    {
        var found = new List<ChatReferenceData>();
        var text = Code().Replace(message, code =>
        {
            if (found.Count == Most || Find(request, code.Groups[1].Value, code.Groups[2].Value) is not { } target) return code.Value;
            found.Add(target);
            return "";
        });
        return (text.Trim(), found);
    }

    static ChatReferenceData? Find(Request request, string kind, string code) => kind switch
    {
        "spot" => request.Master.Document.spots.Find(spot => spot.name == code) is { } spot ? Target(Chat.ReferenceType.Spot, spot.id, spot.name) : null,
        "team" => request.World.Society.Teams.Find(team => team.Code == code) is { } team ? Target(Chat.ReferenceType.Team, team.Id, team.Name) : null,
        _ => request.People.FindByCode(code) is { } id ? Target(Chat.ReferenceType.User, id, request.People.Of<UserMinimumData>(id).name) : null,
    };

    static ChatReferenceData Target(Chat.ReferenceType type, long id, string name) => new() { referenceType = type, targetId = id, name = name, summary = "" };

    [GeneratedRegex(@"\b(player|team|spot):(\S+)")]
    private static partial Regex Code();
}
