using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What has no room stays in the box.</summary>
sealed class GiftReceive() : PostCall("user/gift/receive", refresh: true)
{
    public override object Answer(Request request)
    {
        var (received, warnings, cards) = (new List<long>(), new HashSet<Product.WarnType>(), new List<AcquiredSkillCardData>());
        foreach (var id in request.Input.Longs("user_gift_ids").Distinct())
        {
            var gift = request.World.Entries.Find<UserGiftData>(id, EntryKind.Gift);
            if (gift == null) continue;
            if (gift.Owner != request.AccountId) throw Refusal.Malformed();
            if (gift.ExpiresAt < request.Now) warnings.Add(Product.WarnType.Expired);
            else if (Capacity.For(request.Master, request.Player, gift.Value) < Bank.Quantity(gift.Value)) warnings.Add(Capacity.Warning(request.Master, gift.Value));
            else
            {
                var given = request.Bank.Give(gift.Value, gift.Value.explanation);
                if (given.Card is { } card) cards.Add(card);
                if (given.Card is { starPieceAmount: > 0 } or { coinAmount: > 0 }) warnings.Add(Product.WarnType.SkillCardOverflow);
                request.World.Entries.Remove(id);
                received.Add(id);
            }
        }
        var box = new GiftBox(request);
        var (pager, gifts) = box.Page();
        return new UserGiftReceiveResponse
        {
            pager = pager, userGifts = gifts, userGiftAmount = box.Count, receivedUserGiftIds = received, warnTypes = [.. warnings], acquiredSkillCards = cards,
        };
    }
}
