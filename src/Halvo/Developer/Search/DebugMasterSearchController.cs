/*
 * Connects the search field with the result list and passes a clicked record on to the callback
 * for its kind. Setup gives the lists to search and the five callbacks. The search button runs the
 * search with this class's own click and long press handlers, and a long press brings a new key
 * back into the field.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A field for the key, and what it finds.</summary>
public sealed class DebugMasterSearchController : Component, IUiComponent
{
    [Layout] HalvoInputField searchInputField = null!;
    [Layout] CanvasGroup searchBannerCanvasGroup = null!;
    [Layout] DebugMasterSearchResultList searchResultList = null!;

    Action<SkillData>? _onClickSkill;
    Action<DebugCharacterMasterData>? _onClickCharacter;
    Action<BattleItemData>? _onClickBattleItem;
    Action<SkillMotionPatternData>? _onClickMotionPattern;
    Action<SkillMotionEffectData>? _onClickMotionEffect;

    /// <summary>Without a key there is nothing to show.</summary>
    public Action<bool>? onSearch { get; set; }

    /// <summary>What was found is out of sight.</summary>
    public bool isHide
    {
        get;
        set
        {
            // Transparency alone would leave the invisible rows open to touches, so interaction
            // and touch blocking are switched with it. The key and the rows stay as they are.
            field = value;
            searchBannerCanvasGroup.Alpha = value ? 0 : 1;
            searchBannerCanvasGroup.Interactable = searchBannerCanvasGroup.BlocksTouches = !value;
        }
    }

    /// <summary>
    /// Has to come before the first search: until then the given lists are empty and a click on a
    /// row has no callback to reach.
    /// </summary>
    public void Setup(IReadOnlyList<SkillData> skills, IReadOnlyList<DebugCharacterMasterData> characters, IReadOnlyList<BattleItemData> battleItems, Action<SkillData> onClickSkill,
        Action<DebugCharacterMasterData> onClickCharacter, Action<BattleItemData> onClickBattleItem, Action<SkillMotionPatternData> onClickMotionPattern, Action<SkillMotionEffectData> onClickMotionEffect)
    {
        searchResultList.Setup(skills, characters, battleItems);
        (_onClickSkill, _onClickCharacter, _onClickBattleItem, _onClickMotionPattern, _onClickMotionEffect) = (onClickSkill, onClickCharacter, onClickBattleItem, onClickMotionPattern, onClickMotionEffect);
    }

    [Layout]
    public void OnClickSearchButton()
    {
        searchResultList.Search(searchInputField.Text, OnClickResultItem, OnLongPressResultItem);
        onSearch?.Invoke(searchInputField.Text != "");
    }

    /// <summary>
    /// Only writes the key, for example "skill:12"; OnClickSearchButton has to run before the rows
    /// follow it.
    /// </summary>
    public void OnLongPressResultItem(string searchKey) => searchInputField.Text = searchKey;

    /// <summary>
    /// Matches OnClickResultItemHandler, so the order of the parameters matters. The first record
    /// that is not null decides, and one callback at most is invoked.
    /// </summary>
    public void OnClickResultItem(SkillData? skillData, BattleItemData? itemData, DebugCharacterMasterData? charaData, SkillMotionPatternData? motionPatternData, SkillMotionEffectData? motionEffectData)
    {
        if (skillData != null) _onClickSkill?.Invoke(skillData);
        else if (itemData != null) _onClickBattleItem?.Invoke(itemData);
        else if (charaData != null) _onClickCharacter?.Invoke(charaData);
        else if (motionPatternData != null) _onClickMotionPattern?.Invoke(motionPatternData);
        else if (motionEffectData != null) _onClickMotionEffect?.Invoke(motionEffectData);
    }
}
