using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The whole deck at once: first the character's exclusive card, then common ones and those of its job.</summary>
sealed class DeckChange() : PostCall("character/skill_deck/change", refresh: true)
{
    const int Places = 8;

    public override object? Answer(Request request)
    {
        var (player, fighter) = (request.Player, Owned.Fighter(request));
        var deck = new List<Card>();
        for (var place = 1; place <= Places; place++)
        {
            if (request.Input.Long($"skill_card_id{place}") is not (not 0 and var id)) continue;
            var card = Owned.Card(player, id);
            if (deck.Contains(card) || !Fits(request.Master, card, fighter, place == 1)) throw Refusal.Malformed();
            Refusal.When(card.CharacterId != 0 && card.CharacterId != fighter.Id, "ほかのキャラのデッキに入っているカードです。");
            deck.Add(card);
        }
        foreach (var card in player.Cards.Where(card => card.CharacterId == fighter.Id)) card.CharacterId = 0;
        foreach (var card in deck) card.CharacterId = fighter.Id;
        return null;
    }

    static bool Fits(Master master, Card card, Fighter fighter, bool first)
    {
        var skill = master.Skills[card.SkillId];
        return skill.usableType switch
        {
            Skill.UsableType.Character => first && skill.characterMasterId == fighter.MasterId,
            Skill.UsableType.Job => !first && skill.jobId == master.Characters[fighter.MasterId].jobId,
            Skill.UsableType.Common => !first,
            _ => false,
        };
    }
}
