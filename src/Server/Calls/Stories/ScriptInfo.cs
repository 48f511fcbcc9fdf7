using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ScriptInfo() : GetCall("adventure/script_info")
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("adventure_script_id");
        return new ScriptInfoResponse { adventureScriptInfo = request.Master.World.scripts.Find(script => script.id == id) ?? throw Refusal.Malformed() };
    }
}
