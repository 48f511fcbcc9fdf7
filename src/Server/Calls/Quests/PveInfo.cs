namespace Halvo.Server;

sealed class PveInfo() : GetCall("pve/info")
{
    public override object Answer(Request request) =>
        new QuestView(request.Master, new Quests(request.World, request.Player, request.Now).Find(request.Input.Long("battle_id"))).Info();
}
