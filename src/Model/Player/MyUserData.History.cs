using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

/// <summary>The parties that this device remembers, one for each kind of battle.</summary>
public static partial class MyUserData
{
    public enum CharacterDeckHistoryKey { LastUse = 0, Gvg = 1, Pve = 2, Arena = 3, ArenaExhibition = 4 }

    private const string RentalHistory = "Rental";
    private static readonly string[] Places =
        [PlayerPrefsKey.MATCHING_1st_CHARACTER_ID_FORMAT, PlayerPrefsKey.MATCHING_2nd_CHARACTER_ID_FORMAT, PlayerPrefsKey.MATCHING_3rd_CHARACTER_ID_FORMAT];

    /// <summary>The remembered party, filled up with the characters that every player can have.</summary>
    public static List<long> LoadCharacterHistory(CharacterDeckHistoryKey historyKey)
    {
        var party = Places.Select(place => ReadNumber(HistoryKey(place, historyKey.ToString())) ?? 0)
            .Where(id => Instance!.GetCharacterFromId(id) is not null).ToList();
        foreach (var masterId in MasterData.firstSelectableCharacterMasterIds)
        {
            if (party.Count >= Party.Characters)
                break;
            party.AddRange(Instance!.characters.Where(character => character.characterMasterId == masterId && !party.Contains(character.id))
                .Select(character => character.id));
        }
        return party;
    }

    public static void SaveCharacterHistory(IReadOnlyList<long> charaIds, CharacterDeckHistoryKey historyKey) =>
        SaveCharacterHistory(charaIds[0], charaIds[1], charaIds[2], historyKey);

    public static void SaveCharacterHistory(long chara1st, long chara2nd, long chara3rd, CharacterDeckHistoryKey historyKey) =>
        SaveHistory(historyKey.ToString(), [chara1st, chara2nd, chara3rd]);

    /// <summary>The wished rental characters, as far as there are any.</summary>
    public static List<int> LoadRentalHistory() =>
        Places.Select(place => (int)(ReadNumber(HistoryKey(place, RentalHistory)) ?? -1)).Where(id => id > 0).ToList();

    public static void SaveRentalHistory(IReadOnlyList<int> charas) => SaveHistory(RentalHistory, [charas[0], charas[1], charas[2]]);

    /// <summary>Three random characters of different jobs.</summary>
    public static List<long> LoadRandomCharacters()
    {
        var groups = Instance!.characters.GroupBy(character => character.characterMaster!.jobId).OrderBy(group => group.Key).ToList();
        while (groups.Count > Party.Characters)
            groups.RemoveAt(System.Random.Shared.Next(groups.Count));
        return groups.Select(group => MathUtil.SelectRandom(group)!.id).ToList();
    }

    /// <summary>The wished kinds of characters, 0 for any, and random ones of further jobs in the free places.</summary>
    public static List<long> LoadCharactersFromMasterIds(IReadOnlyList<int> masterIds)
    {
        Debug.Assert(masterIds.Count == Party.Characters, "A party has three characters.");
        var others = Instance!.characters.ToArray();
        System.Random.Shared.Shuffle(others);
        var party = new CharacterLargeData?[masterIds.Count];
        for (var i = 0; i < party.Length; i++)
            party[i] = others.FirstOrDefault(character => character.characterMasterId == masterIds[i] && !party.Contains(character));
        for (var i = party.Length - 1; i >= 0; i--)
            party[i] ??= others.FirstOrDefault(character => !party.Contains(character)
                && party.All(member => member?.characterMaster!.jobId != character.characterMaster!.jobId));
        return party.Select(character => character?.id ?? 0).ToList();
    }

    private static void SaveHistory(string kind, long[] ids)
    {
        for (var i = 0; i < Places.Length; i++)
            Preferences.Set(HistoryKey(Places[i], kind), ids[i].ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    private static string HistoryKey(string place, string kind) => string.Format(CultureInfo.InvariantCulture, place, kind);

    private static long? ReadNumber(string key) => long.TryParse(Preferences.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
