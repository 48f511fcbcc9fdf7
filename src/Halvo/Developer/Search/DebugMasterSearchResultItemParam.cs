using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Gets the one record that is set.</summary>
public delegate void OnClickResultItemHandler(SkillData? skillData, BattleItemData? itemData, DebugCharacterMasterData? charaData, SkillMotionPatternData? motionPatternData, SkillMotionEffectData? motionEffectData);

/// <summary>A row that was found; one of the records is set.</summary>
public sealed record DebugMasterSearchResultItemParam
{
    public SkillData? skillData { get; init; }

    public BattleItemData? itemData { get; init; }

    public DebugCharacterMasterData? charaMasterData { get; init; }

    public SkillMotionPatternData? motionPatternData { get; init; }

    public SkillMotionEffectData? motionEffectData { get; init; }

    /// <summary>Its pictures are delivered.</summary>
    public bool isServerContainsThisAssetbundle { get; init; } = true;

    public OnClickResultItemHandler? onClickResultItem { get; set; }

    /// <summary>Gets the key that finds what belongs to the row.</summary>
    public Action<string>? onLongPressResultItem { get; set; }
}
