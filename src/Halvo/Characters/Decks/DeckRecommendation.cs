using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Chooses a deck for a character: strong cards that cost little, spread over the costs so that every turn has something to play.</summary>
public static class DeckRecommendation
{
    const int Places = 8;

    static readonly int[] profile = [3, 3, 3, 4, 4, 4, 5];

    public static float GetRecommendPoint(SkillCardData? card)
    {
        if (card?.skillMasterData is not { } skill) return 0;
        float points = (10 - skill.consumeAp) * 5 + 2 * skill.rarity + card.skillLevel;
        return skill.usableType == Skill.UsableType.Job ? points * 1.2f : points;
    }

    /// <summary>Nobody else wears the card, and the character may use it.</summary>
    public static bool IsCandidate(SkillCardData card, CharacterLargeData character) =>
        (card.equippedCharacterId <= 0 || card.equippedCharacterId == character.id) && card.skillMasterData is { } skill && skill.usableType switch
        {
            Skill.UsableType.Character => skill.characterMasterId == character.characterMasterId,
            Skill.UsableType.Job => skill.jobId == null || skill.jobId == character.characterMaster!.jobId,
            _ => true,
        };

    /// <summary>The cards by place; the first one is for the character's own card.</summary>
    public static SkillCardData?[] Choose(IEnumerable<SkillCardData> cards, CharacterLargeData character)
    {
        var left = cards.Where(card => IsCandidate(card, character)).OrderByDescending(GetRecommendPoint).ThenBy(static card => card.skillId).ToList();
        var isRich = left.Count >= Places;
        var deck = new SkillCardData?[Places];
        deck[0] = left.Find(static card => card.skillMasterData!.isCharacterSkill);
        left.RemoveAll(static card => card.skillMasterData!.isCharacterSkill);
        var next = 1;
        var costs = profile.ToList();
        left.RemoveAll(card =>
        {
            if (next == Places || !costs.Remove(Math.Min(card.skillMasterData!.consumeAp, 5))) return false;
            deck[next++] = card;
            return true;
        });
        // Whoever has few cards keeps the places that the profile leaves open.
        if (isRich)
            foreach (var card in left)
                if (next < Places) deck[next++] = card;
        return deck;
    }
}
