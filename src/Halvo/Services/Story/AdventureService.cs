/*
 * Fetches the information for one adventure script through a single Get, with the script's id as
 * its query value.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class AdventureService : HalvoServiceBase<AdventureService.Api>
{
    public enum Api { ScriptInfo }

    public Operation<ScriptInfoResponse> ScriptInfo(int adventureScriptId, CancellationToken? cancellationToken = null) =>
        Get<ScriptInfoResponse>(Api.ScriptInfo, "api/adventure/script_info", cancellationToken, ("adventure_script_id", adventureScriptId));
}
