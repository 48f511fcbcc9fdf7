/*
 * Offers the status effects of the master data as rows and keeps those that are chosen. Setup
 * makes one Param per effect. A click toggles the type, marks the Params, redraws the items and
 * hands the whole list to the callback.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Any number of status effects, in the order in which they were chosen.</summary>
public sealed class DebugSkillEffectSelectionList : ScrollList<DebugSkillEffectItem.Param>
{
    [Layout] CanvasGroup canvasGroup = null!;

    readonly List<BattleCharacter.SkillEffectType> _selectedEffectTypes = [];
    List<DebugSkillEffectItem.Param> _rows = [];
    Action<List<BattleCharacter.SkillEffectType>>? _onSelectedSkillEffects;

    public bool isHidden
    {
        get => canvasGroup.Alpha == 0;
        set
        {
            canvasGroup.Alpha = value ? 0 : 1;
            canvasGroup.Interactable = canvasGroup.BlocksTouches = !value;
        }
    }

    public void Setup(Action<List<BattleCharacter.SkillEffectType>> onSelectedSkillEffects)
    {
        _onSelectedSkillEffects = onSelectedSkillEffects;
        Clear(true);
        _rows = [.. MasterData.skilleffecttypemasters.Select(row => new DebugSkillEffectItem.Param(row.type) { onClick = OnClickItem })];
        Append(_rows);
    }

    public void OnClickItem(BattleCharacter.SkillEffectType effectType)
    {
        // Remove returns false for a type that is not in the list, and only then is it added. A
        // type chosen again goes to the end: A, B, then A twice gives B, A.
        if (!_selectedEffectTypes.Remove(effectType)) _selectedEffectTypes.Add(effectType);
        foreach (var row in _rows) row.isSelected = _selectedEffectTypes.Contains(row.skillEffectType);
        foreach (var item in Items.OfType<DebugSkillEffectItem>()) item.Refresh();
        // The receiver gets this very list and no copy, so later clicks change what it holds.
        _onSelectedSkillEffects?.Invoke(_selectedEffectTypes);
    }
}
