using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RoomCharacter() : PostCall("room/switch_main_character")
{
    public override object Answer(Request request)
    {
        var (lobby, member) = Gathering.Own(request);
        var id = request.Input.Long("to_character_id");
        if (!member.CharacterIds.Contains(id)) throw Refusal.Malformed();
        Refusal.When(member.Status != Room.RoomUserStatus.Prepare, "準備完了を取り消してから、キャラを替えてください。");
        return new RoomSwitchMainCharacterResponse { executeAt = Gathering.Host(request, lobby).SetCharacter(member, id) };
    }
}
