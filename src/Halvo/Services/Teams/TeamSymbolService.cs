using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TeamSymbolService : HalvoServiceBase<TeamSymbolService.Api>
{
    public enum Api { List, Edit }

    public Operation<TeamSymbolListResponse> List(CancellationToken? cancellationToken = null) =>
        Get<TeamSymbolListResponse>(Api.List, "api/team/symbol/list", cancellationToken);

    public Operation<TeamSymbolEditResponse> Edit(
        int? teamSymbolMasterId1, int? colorId1, int? teamSymbolMasterId2, int? colorId2, int? teamSymbolMasterId3, int? colorId3,
        CancellationToken? cancellationToken = null) =>
        Post<TeamSymbolEditResponse>(
            Api.Edit, "api/team/symbol/edit",
            new EditRequest(teamSymbolMasterId1, colorId1, teamSymbolMasterId2, colorId2, teamSymbolMasterId3, colorId3),
            cancellationToken);

    public sealed record EditRequest(
        int? teamSymbolMasterId1, int? colorId1, int? teamSymbolMasterId2, int? colorId2, int? teamSymbolMasterId3, int? colorId3) : SessionRequest;
}
