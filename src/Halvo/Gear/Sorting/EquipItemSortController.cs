using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The three values of a piece stand in a row of their own, below their caption.</summary>
public sealed class EquipItemSortController : SortController<Const.BattleItemSortType>
{
    const float _abilityButtonsPosition = -216;

    [Layout] GridLayout _gridLayout = null!;
    [Layout] List<UiRect> _abilityButtons = [];
    [Layout] SceneObject _abilityLabelRoot = null!;

    public void Initialize(
        object selectedType, IReadOnlyList<Const.BattleItemSortType> sortTypes, Sort.OrderType selectedOrder, OnChangeValue? onChangeValue, bool showsAbilities)
    {
        _gridLayout.Enabled = !showsAbilities;
        _abilityLabelRoot.Active = showsAbilities;
        if (showsAbilities)
            foreach (var button in _abilityButtons) button.Y = _abilityButtonsPosition;
        Initialize(sortTypes, BattleItemExtension.GetButtonString, (Const.BattleItemSortType)selectedType, selectedOrder, onChangeValue);
    }
}
