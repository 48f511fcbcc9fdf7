/*
 * Supplies the fixed looks of preview figures and decides which build or avatar suits a skill. An
 * instance is made for one build and looks up its avatar master data at once; the clothes are
 * later chosen by the build found in that data. The static methods work without an instance: both
 * reduce a skill to a job number through JobOf and map that number to a build or to an avatar
 * master id.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the figures of a preview look like: one for each build, always in the same clothes.</summary>
public sealed class SkillPreviewCharacterRenderingData(Character.AvatarType avatarType) : IHalvoAvatarRenderingData
{
    public const int AVATAR_MASTER_ID_MEDIUM_FIGHTER = 1001;
    public const int AVATAR_MASTER_ID_LARGE_TANK = 1002;
    public const int AVATAR_MASTER_ID_GIRL_BREAKER = 1003;
    public const int AVATAR_MASTER_ID_GIRL_SUPPORTER = 1004;

    const int BATTLE_ITEM_ID_MEDIUM_GLOVE = 114034, BATTLE_ITEM_ID_MEDIUM_TOPS = 214034, BATTLE_ITEM_ID_MEDIUM_BOTTOMS = 314034, BATTLE_ITEM_ID_MEDIUM_SHOES = 414034;
    const int BATTLE_ITEM_ID_GIRL_GLOVE = 124021, BATTLE_ITEM_ID_GIRL_TOPS = 224021, BATTLE_ITEM_ID_GIRL_BOTTOMS = 324021, BATTLE_ITEM_ID_GIRL_SHOES = 424021;
    const int BATTLE_ITEM_ID_LARGE_GLOVE = 134020, BATTLE_ITEM_ID_LARGE_TOPS = 234020, BATTLE_ITEM_ID_LARGE_BOTTOMS = 334020, BATTLE_ITEM_ID_LARGE_SHOES = 434020;

    /// <summary>
    /// An undefined build throws during construction. A failed lookup may leave null here, which
    /// surfaces when clothes are asked for.
    /// </summary>
    public AvatarMasterData? avatarMaster { get; } = AvatarMasterData.Get(avatarType switch
    {
        Character.AvatarType.Medium => AVATAR_MASTER_ID_MEDIUM_FIGHTER,
        Character.AvatarType.Girl => AVATAR_MASTER_ID_GIRL_SUPPORTER,
        Character.AvatarType.Large => AVATAR_MASTER_ID_LARGE_TANK,
        _ => throw new ArgumentException($"渡されたアバター体型は定義されていません【{avatarType}】"),
    });

    /// <summary>
    /// Jobs 3 and 4 share one build, so the result can't tell them apart;
    /// TransferJobIdToAvatarMasterId can.
    /// </summary>
    public static Character.AvatarType TransferJobIdToAvatarType(SkillData skillData)
    {
        switch (JobOf(skillData))
        {
            case 1: return Character.AvatarType.Medium;
            case 2: return Character.AvatarType.Large;
            case 3 or 4: return Character.AvatarType.Girl;
            default:
                Debug.LogError("ここはハードコードディングしているので、渡されたジョブは実装していません。マスターデータにジョブID変わっているかどうか確認してください。デフォルトのM使います");
                return Character.AvatarType.Medium;
        }
    }

    /// <summary>
    /// Must know the same jobs as TransferJobIdToAvatarType. An unknown number is logged and falls
    /// back to the avatar of job 1.
    /// </summary>
    public static int TransferJobIdToAvatarMasterId(SkillData skillData)
    {
        switch (JobOf(skillData))
        {
            case 1: return AVATAR_MASTER_ID_MEDIUM_FIGHTER;
            case 2: return AVATAR_MASTER_ID_LARGE_TANK;
            case 3: return AVATAR_MASTER_ID_GIRL_BREAKER;
            case 4: return AVATAR_MASTER_ID_GIRL_SUPPORTER;
            default:
                Debug.LogError("ここはハードコードディングしているので、渡されたジョブは実装していません。マスターデータにジョブID変わっているかどうか確認してください。デフォルトのファイター使います");
                return AVATAR_MASTER_ID_MEDIUM_FIGHTER;
        }
    }

    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType)
    {
        // Goes by the build in the master data, not by the constructor argument. Missing master
        // data gives a null build, which ends in the last arm and throws.
        var (glove, tops, bottoms, shoes) = avatarMaster?.avatarType switch
        {
            Character.AvatarType.Medium => (BATTLE_ITEM_ID_MEDIUM_GLOVE, BATTLE_ITEM_ID_MEDIUM_TOPS, BATTLE_ITEM_ID_MEDIUM_BOTTOMS, BATTLE_ITEM_ID_MEDIUM_SHOES),
            Character.AvatarType.Girl => (BATTLE_ITEM_ID_GIRL_GLOVE, BATTLE_ITEM_ID_GIRL_TOPS, BATTLE_ITEM_ID_GIRL_BOTTOMS, BATTLE_ITEM_ID_GIRL_SHOES),
            Character.AvatarType.Large => (BATTLE_ITEM_ID_LARGE_GLOVE, BATTLE_ITEM_ID_LARGE_TOPS, BATTLE_ITEM_ID_LARGE_BOTTOMS, BATTLE_ITEM_ID_LARGE_SHOES),
            var type => throw new InvalidOperationException($"渡された体型は未定義です【{type}】"),
        };
        // The four categories above are the ones that can be dressed; another category throws, so
        // callers must not ask for it.
        return categoryType switch
        {
            BattleItem.CategoryType.Glove => glove,
            BattleItem.CategoryType.Tops => tops,
            BattleItem.CategoryType.Bottoms => bottoms,
            BattleItem.CategoryType.Shoes => shoes,
            _ => throw new ArgumentException($"渡された装備タイプはお着替えできません【{categoryType}】"),
        };
    }

    /// <summary>
    /// A job or character skill without a job number gives 0, which the callers log as unknown
    /// before using their default. Other kinds of skill give 1 and so take the looks of job 1
    /// without a log entry.
    /// </summary>
    static int JobOf(SkillData skillData) => skillData.usableType switch
    {
        Skill.UsableType.Job => skillData.jobId ?? 0,
        Skill.UsableType.Character => CharacterMasterData.Get(skillData.characterMasterId)?.jobId ?? 0,
        _ => 1,
    };
}
