using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Every team has all parts.</summary>
sealed class TeamSymbolList() : GetCall("team/symbol/list")
{
    public override object Answer(Request request)
    {
        var since = Teams.Own(request).Members.Min(member => member.JoinedAt);
        return new TeamSymbolListResponse
        {
            teamSymbols = request.Master.TeamSymbols.All.Select(part => new TeamSymbolData { id = part.id, teamSymbolMasterId = part.id, havingAmount = 1, acquiredAt = since }).ToList(),
        };
    }
}
