using System.Linq;

namespace Halvo.Server;

/// <summary>With characters that the arena lends.</summary>
sealed class ArenaJoinRented() : PostCall("arena/room/join_queue_by_rental")
{
    const int Characters = 3;

    public override object? Answer(Request request)
    {
        Refusal.When(request.Input.Int("rental_master_id") != Rentals.Id(request.Now), "今週の助っ人が入れ替わりました。");
        var lent = Rentals.Lender(request.Master, request.Now).Characters;
        var wanted = request.Input.Longs("rental_character_master_ids").Distinct().Select(id => lent.Find(fighter => fighter.MasterId == id) ?? throw Refusal.Malformed()).Take(Characters).ToList();
        if (wanted.Count < Characters) throw Refusal.Malformed();
        var lobby = ArenaJoin.Public(request);
        Gathering.Enter(request, lobby, new LobbyMember { UserId = request.AccountId, CharacterIds = wanted.ConvertAll(fighter => fighter.Id), CharacterId = wanted[0].Id, HasRented = true });
        return null;
    }
}
