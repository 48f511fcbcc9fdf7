/*
 * Works out which item a fighter's figure wears in each of four slots. For a player's character
 * the constructor lays down the initial items and then covers them with equipped ones, while an
 * enemy's four ids come straight from its visual master. Get reads a slot back and checks the
 * result.
 */
using Halvo.Models.Data;

namespace Halvo.BattleCore;

public sealed partial class BattleCoreCharacter
{
    /// <summary>The gear that the figure wears, by slot.</summary>
    public struct ItemAssetBundleIdSet
    {
        /// <summary>
        /// Slots that no constructor fills keep the undefined value, which Get can then report.
        /// </summary>
        public int glove = CharacterAvatarData.UndefinedIntValue, tops = CharacterAvatarData.UndefinedIntValue;
        public int bottoms = CharacterAvatarData.UndefinedIntValue, shoes = CharacterAvatarData.UndefinedIntValue;

        /// <summary>With hidden gear everybody wears what he came in.</summary>
        public ItemAssetBundleIdSet(CharacterMasterData? master, BattleCharacterData data, bool hideGears)
        {
            // The initial items come first, so that each slot below overwrites only where
            // something is worn.
            foreach (var initial in master?.initialBattleItems ?? []) Set(initial.categoryType, initial.battleItemId);
            if (hideGears) return;
            // Slots not listed here keep their initial item, whatever is equipped in them.
            foreach (var slot in master?.canChangeVisuals ?? [])
            {
                // The item chosen for looks counts only if the slot may change. Otherwise, or if
                // none is chosen, the equipped item is taken: look 7 over item 3 gives 7, but 3
                // when canChange is false. With neither, the initial item stays.
                var look = slot.canChange ? data.equippedVisualBattleItem?.GetBattleItemId(slot.categoryType) : null;
                if ((look ?? data.equippedBattleItem?.GetBattleItemId(slot.categoryType)) is { } worn) Set(slot.categoryType, worn);
            }
        }

        public ItemAssetBundleIdSet(EnemyMasterData? master)
        {
            var visual = master?.enemyVisualMaster ?? throw new System.InvalidOperationException("An enemy has no look.");
            (glove, tops, bottoms, shoes) = (visual.gloveAssetBundleId, visual.topsAssetBundleId, visual.bottomsAssetBundleId, visual.shoesAssetBundleId);
        }

        public readonly int Get(BattleItem.CategoryType categoryType)
        {
            var id = categoryType switch
            {
                BattleItem.CategoryType.Glove => glove,
                BattleItem.CategoryType.Tops => tops,
                BattleItem.CategoryType.Bottoms => bottoms,
                BattleItem.CategoryType.Shoes => shoes,
                _ => 0,
            };
            // The 0 from the switch never leaves for a category outside the four; such a category
            // is reported and answered with the undefined value.
            if (categoryType is < BattleItem.CategoryType.Glove or > BattleItem.CategoryType.Shoes)
            {
                DebugUtil.Assert(false, "Unknown categoryType");
                return CharacterAvatarData.UndefinedIntValue;
            }
            DebugUtil.Assert(id >= 1, "Invalid BattleItemId");
            return id;
        }

        void Set(BattleItem.CategoryType categoryType, int id)
        {
            // Other categories are passed over, so lists that hold further kinds of item do no
            // harm here.
            switch (categoryType)
            {
                case BattleItem.CategoryType.Glove: glove = id; break;
                case BattleItem.CategoryType.Tops: tops = id; break;
                case BattleItem.CategoryType.Bottoms: bottoms = id; break;
                case BattleItem.CategoryType.Shoes: shoes = id; break;
            }
        }
    }
}
