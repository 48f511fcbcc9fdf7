/*
 * Brings characters, enemies, enemy visuals and bare avatars of the master data into one shape, so
 * that they can be handled alike. The constructors hand their row to a Setup method, which fills
 * the id, name, avatar, job and battle items; the one for an avatar first looks for an owner among
 * characters and enemies, and fills the fields itself if there is none. The avatar's own row is
 * looked up only when avatarMaster is read.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;
using CategoryType = Halvo.Models.Data.BattleItem.CategoryType;

namespace Halvo;

/// <summary>Characters, enemies, their looks and bare avatars, described in one way.</summary>
public sealed class DebugCharacterMasterData
{
    static readonly CategoryType[] visibleParts = [CategoryType.Tops, CategoryType.Bottoms, CategoryType.Glove, CategoryType.Shoes];

    AvatarMasterData? _avatarMaster;

    public DebugCharacterMasterData(CharacterMasterData character) => SetupWithCharacterMaster(character);

    public DebugCharacterMasterData(EnemyMasterData enemy) => SetupWithEnemyMaster(enemy);

    public DebugCharacterMasterData(EnemyVisualMasterData visual) => SetupWithEnemyVisualMaster(visual);

    /// <summary>Dressed like the first one who has it; else in the first gear that fits.</summary>
    public DebugCharacterMasterData(AvatarMasterData avatar)
    {
        // Only the first visual with this avatar is tried; if no enemy uses it, the bare avatar is
        // described.
        if (MasterData.charactermasters.FirstOrDefault(row => row.avatarMasterId == avatar.id) is { } character) SetupWithCharacterMaster(character);
        else if (MasterData.enemyvisualmasters.FirstOrDefault(row => row.avatarMasterId == avatar.id) is { } visual
            && MasterData.enemymasters.FirstOrDefault(row => row.enemyVisualMasterId == visual.id) is { } enemy) SetupWithEnemyMaster(enemy);
        else
        {
            (id, avatarMasterId, diplayId, jobId) = (avatar.id, avatar.id, Write(avatar.id), -1);
            // First throws when no item of a category fits the avatar's type, so the master data
            // needs one for each of the four parts.
            battleItems = [.. visibleParts.Select(part => new BattleItem(part, MasterData.battleitems.First(item => item.categoryType == part && item.avatarType == avatar.avatarType).id))];
        }
        // Replaces an owner's name in any case, while id stays that of the owner's row.
        name = avatar.avatarFileName;
    }

    /// <summary>Of the row that is described.</summary>
    public long id { get; set; }

    public int avatarMasterId { get; set; }

    /// <summary>-1 for all but playable characters.</summary>
    public int jobId { get; set; }

    public List<BattleItem> battleItems { get; set; } = [];

    public string name { get; set; } = "";

    /// <summary>As lists show it.</summary>
    public string diplayId { get; set; } = "";

    /// <summary>
    /// Kept after the first find, so avatarMasterId has to be set before this is read.
    /// </summary>
    public AvatarMasterData? avatarMaster => _avatarMaster ??= AvatarMasterData.Get(avatarMasterId);

    public void SetupWithCharacterMaster(CharacterMasterData character)
    {
        (id, name, avatarMasterId, diplayId, jobId) = (character.id, character.npc?.name ?? "", character.avatarMasterId, Write(character.avatarMasterId), character.jobId);
        battleItems = character.initialBattleItems.ConvertAll(static item => new BattleItem(item.categoryType, item.battleItemId));
    }

    public void SetupWithEnemyMaster(EnemyMasterData enemy)
    {
        // An enemy without a visual changes nothing: on a new object id stays 0, the name empty
        // and the list without items.
        if (enemy.enemyVisualMaster is not { } visual) return;
        (id, name, avatarMasterId, diplayId, jobId) = (enemy.id, enemy.npc?.name ?? "", visual.avatarMasterId, Write(visual.avatarMasterId), -1);
        battleItems = PartsOf(visual);
    }

    /// <summary>The number shown is its own, not the avatar's.</summary>
    public void SetupWithEnemyVisualMaster(EnemyVisualMasterData visual)
    {
        (id, name, avatarMasterId, diplayId, jobId) = (visual.id, NpcData.Get(visual.avatarMasterId)?.name ?? "", visual.avatarMasterId, Write(visual.id), -1);
        battleItems = PartsOf(visual);
    }

    public Operation<Asset<Sprite>>? LoadFaceAsync(SceneObject? owner) => avatarMaster?.LoadFaceAsync(owner);

    /// <summary>
    /// The visual's asset bundle ids serve as battleItemId here.
    /// </summary>
    static List<BattleItem> PartsOf(EnemyVisualMasterData visual) =>
    [
        new(CategoryType.Tops, visual.topsAssetBundleId), new(CategoryType.Bottoms, visual.bottomsAssetBundleId),
        new(CategoryType.Glove, visual.gloveAssetBundleId), new(CategoryType.Shoes, visual.shoesAssetBundleId),
    ];

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Hides the BattleItem of Halvo.Models.Data within this class, so CategoryType is reached
    /// through the alias at the top.
    /// </summary>
    public sealed record BattleItem(CategoryType categoryType, int battleItemId);
}
