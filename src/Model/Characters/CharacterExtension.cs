using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public static class CharacterExtension
{
    public static T? GetById<T>(this IEnumerable<T> characters, long characterId) where T : CharacterMinimumData =>
        characters.FirstOrDefault(character => character.id == characterId);

    /// <summary>The deck's characters first, null for one that is not there, then the others in their order.</summary>
    public static List<T?> SortByDeck<T>(this IReadOnlyCollection<T> characters, IEnumerable<long> deckCharacterIds)
        where T : CharacterMinimumData
    {
        var sorted = deckCharacterIds.Select(id => characters.GetById(id)).ToList();
        sorted.AddRange(characters.Where(character => !sorted.Contains(character)).ToList());
        return sorted;
    }

    // The sizes of figures and their clothes.

    public static string GetShortString(this Character.AvatarType type) => type == Character.AvatarType.None ? "?" : type.GetShortStringOrEmpty();

    public static string GetShortStringOrEmpty(this Character.AvatarType type) => type switch
    {
        Character.AvatarType.Medium => "M",
        Character.AvatarType.Girl => "S",
        Character.AvatarType.Large => "L",
        _ => "",
    };

    public static string GetLabel(this Character.AvatarType type) => "サイズ" + type.GetShortString();

    /// <summary>Its place among the cells of the filter.</summary>
    public static int GetFilterIndex(this Character.AvatarType type) => type switch
    {
        Character.AvatarType.Girl => 0,
        Character.AvatarType.Medium => 1,
        Character.AvatarType.Large => 2,
        _ => -1,
    };
}
