using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

public sealed class DebugMasterSearchResultList : ScrollList<DebugMasterSearchResultItemParam>
{
    /// <summary>Without a key all skills are there.</summary>
    public void Search(string searchKey, Action<DebugMasterSearchResultItemParam> onClickResultItem, Action<string> onLongPressResultItem)
    {
        Clear(true);
        var found = searchKey == "" ? MasterData.skills.Select(static skill => new DebugMasterSearchResultItemParam { skillData = skill }) : DebugMasterSearch.Find(searchKey);
        List<DebugMasterSearchResultItemParam> rows = [.. found];
        foreach (var row in rows) (row.onClickResultItem, row.onLongPressResultItem) = (onClickResultItem, onLongPressResultItem);
        Append(rows);
    }
}
