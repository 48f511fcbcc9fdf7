using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>All calls by verb and path. Addresses are looked up, never joined from what a request says.</summary>
static class Routes
{
    static readonly Call[] All =
    [
        .. StartCalls.All, .. PlayerCalls.All, .. HomeCalls.All, .. CharacterCalls.All,
        .. CollectionCalls.All, .. GachaCalls.All, .. ShopCalls.All, .. MissionCalls.All, .. StoryCalls.All, .. QuestCalls.All, .. BattleCalls.All,
        .. SocialCalls.All, .. TeamCalls.All, .. FactionCalls.All, .. RankingCalls.All, .. TransferCalls.All, .. RoomCalls.All,
    ];

    static readonly Dictionary<(string, string), Call> ByPath = All.ToDictionary(call => (call.Verb, call.Path));

    public static IReadOnlyCollection<Call> Calls => All;

    public static Call? Find(string verb, string path) => ByPath.GetValueOrDefault((verb, path));
}
