namespace Halvo.Server;

sealed class MissionList() : PostCall("user/mission/list")
{
    public override object Answer(Request request) => new Missions(request.World, request.Player, request.Now).List();
}
