using System.Linq;

namespace Halvo.Models.Data;

/// <summary>Whether the player is ready for a battle.</summary>
public static partial class MyUserData
{
    public static int GetMaxCharacterLevel() => Instance!.characters.Select(character => character.level).Append(1).Max();

    /// <summary>Of several with the highest level the last favourite, else the first.</summary>
    public static CharacterLargeData? GetMaxLevelCharaLargeData()
    {
        CharacterLargeData? best = null;
        foreach (var character in Instance!.characters)
            if (character.level > (best?.level ?? 0) || character.level == best?.level && character.isFavorite)
                best = character;
        return best;
    }

    public static bool IsRookie() => Instance!.isBattleRookie;

    /// <summary>The job of a character with a full deck.</summary>
    public static int? DeckLegalCheck(CharacterLargeData chara) =>
        Instance!.GetSkillDeckByCharacterId(chara.id).Count >= Party.Cards ? chara.characterMaster!.jobId : null;

    /// <summary>Three characters of different jobs have full decks.</summary>
    public static bool BattleLegalCheck() =>
        Instance!.characters.Select(DeckLegalCheck).Where(job => job is not null).Distinct().Count() >= Party.Jobs;

    public static int SortDeckCards(SkillCardData? a, SkillCardData? b) => SortDeckCards(a?.skillMasterData, b?.skillMasterData);

    public static int SortDeckCards(SkillData? a, SkillData? b)
    {
        if (a is null || b is null)
            return (a is null ? 1 : 0) - (b is null ? 1 : 0);
        return a.consumeAp != b.consumeAp ? a.consumeAp - b.consumeAp : a.id - b.id;
    }
}
