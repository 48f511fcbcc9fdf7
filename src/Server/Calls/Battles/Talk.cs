using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The player's flag: a person, a cell, or nothing any more.</summary>
sealed class Talk() : PostCall("battle/communication/talk")
{
    public override object? Answer(Request request)
    {
        var (input, isQuest) = (request.Input, (Battle.Type)request.Input.Int("battle_type") == Battle.Type.Pve);
        var bout = isQuest ? new Quests(request.World, request.Player, request.Now).Find(input.Long("battle_id")) : OnlineBattles.Find(request);
        var sender = bout.Find(input.Long("battle_character_id"));
        if (sender?.UserId != request.AccountId) throw Refusal.Malformed();
        var (target, x, y) = (input.OptionalLong("target_battle_character_id"), input.OptionalInt("target_square_x"), input.OptionalInt("target_square_y"));
        if (target is { } id && bout.Find(id) == null) throw Refusal.Malformed();
        var board = request.Master.Stages[bout.StageId];
        if (x < 0 || x >= board.stageSizeX || y < 0 || y >= board.stageSizeY || (x == null) != (y == null)) throw Refusal.Malformed();
        if (isQuest) (sender.TalkTarget, sender.TalkX, sender.TalkY) = (target, x, y);
        else new OnlineCourse(request.World, bout, request.Now).Talk(sender, target, x, y);
        return null;
    }
}
