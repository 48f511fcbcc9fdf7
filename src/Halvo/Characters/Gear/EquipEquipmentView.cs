using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All that a character wears.</summary>
public sealed class EquipEquipmentView : BaseScript, IUiComponent
{
    [Layout] List<EquipEquipmentViewItem> places = [];

    /// <summary>In the order of the places.</summary>
    public IReadOnlyList<EquipEquipmentViewItem> Places => places;

    public void Setup(Action<CharaStatusController.EquipCategory>? onClick, IReadOnlyDictionary<CharaStatusController.EquipCategory, UserBattleItemData?> equipItems)
    {
        foreach (var place in places) place.Setup(onClick, equipItems[place.categoryType]);
    }
}
