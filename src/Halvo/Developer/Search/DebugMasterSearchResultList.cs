/*
 * Runs a DebugMasterSearch for each key and replaces the rows with what it finds, after giving
 * every row the caller's click and long press handlers.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All that a key finds, each kind in its own look.</summary>
public sealed class DebugMasterSearchResultList : ScrollList<DebugMasterSearchResultItemParam>
{
    DebugMasterSearch _search = new([], [], []);

    public void Setup(IReadOnlyList<SkillData> skills, IReadOnlyList<DebugCharacterMasterData> characters, IReadOnlyList<BattleItemData> battleItems) => _search = new DebugMasterSearch(skills, characters, battleItems);

    public void Search(string searchKey, OnClickResultItemHandler onClickResultItem, Action<string> onLongPressResultItem)
    {
        Clear(true);
        // Held in a list, so the rows that get the handlers are the same ones that are appended.
        var rows = _search.Find(searchKey).ToList();
        foreach (var row in rows) (row.onClickResultItem, row.onLongPressResultItem) = (onClickResultItem, onLongPressResultItem);
        Append(rows);
    }
}
