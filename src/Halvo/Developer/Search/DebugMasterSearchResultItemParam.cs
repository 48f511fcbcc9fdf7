using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A row that was found; one of the records is set.</summary>
public sealed record DebugMasterSearchResultItemParam
{
    public SkillData? skillData { get; init; }

    public CharacterMasterData? charaMasterData { get; init; }

    public BattleItemData? itemData { get; init; }

    public SkillMotionPatternData? motionPatternData { get; init; }

    public SkillMotionEffectData? motionEffectData { get; init; }

    /// <summary>Its pictures are delivered.</summary>
    public bool isServerContainsThisAssetbundle { get; init; } = true;

    public Action<DebugMasterSearchResultItemParam>? onClickResultItem { get; set; }

    /// <summary>Gets the key that finds what belongs to the row.</summary>
    public Action<string>? onLongPressResultItem { get; set; }
}
