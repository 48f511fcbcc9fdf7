using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public static partial class CharacterExtension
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
}
