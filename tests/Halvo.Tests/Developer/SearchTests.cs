/*
 * Runs DebugMasterSearch over the game's master data and compares the rows it finds. The search
 * gets skills, characters of three kinds and battle items when it is built; Find then takes one
 * key, either a skill number with its prefix or a plain id or name. The expected ids stand in the
 * game's tables, so a change of data can change the results without a change of code.
 */
using System.Linq;
using Halvo.Models.Data;
using Halvo.Tests.Battles;
using Xunit;

namespace Halvo.Tests.Developer;

/// <summary>The developers' search over the game's own tables.</summary>
public sealed class SearchTests : SkillTest
{
    readonly DebugMasterSearch search;

    public SearchTests() => search = new DebugMasterSearch([.. MasterData.skills],
        [.. new[] { DebugCharacterSelectionButtonList.Mode.CharacterMaster, DebugCharacterSelectionButtonList.Mode.EnemyMaster, DebugCharacterSelectionButtonList.Mode.AvatarMaster }.SelectMany(DebugCharacterSelectionButtonList.Enumerate)],
        [.. MasterData.battleitems]);

    /// <summary>
    /// A skill key brings the skill, its motion pattern and its effect, in this order. Spaces and a
    /// full-width colon are accepted; a word instead of a number, an unknown id and a blank key
    /// find nothing.
    /// </summary>
    [Theory]
    [InlineData("skill:2004", "S2004 M31 E43")]
    [InlineData(" skill： 2004 ", "S2004 M31 E43")]
    [InlineData("skill:two", "")]
    [InlineData("", "")]
    [InlineData(" ", "")]
    [InlineData("skill:99999999", "")]
    // The character, and the avatar that is dressed like him.
    [InlineData("11001", "C11001 C11001")]
    [InlineData("商店街ジャージ", "G212001")]
    public void A_key_finds_what_belongs_to_it(string key, string found) => Assert.Equal(found, string.Join(' ', search.Find(key).Select(static row => row switch
    {
        { skillData: { } skill } => $"S{skill.id}",
        { charaMasterData: { } who } => $"C{who.id}",
        { itemData: { } item } => $"G{item.id}",
        { motionPatternData: { } pattern } => $"M{pattern.id}",
        _ => $"E{row.motionEffectData!.id}",
    })));

    [Fact]
    public void Enemies_and_bare_avatars_are_found_by_a_part_of_their_names()
    {
        var enemy = MasterData.enemymasters.First(static enemy => enemy.npc != null);
        // Without its first character the name matches only if the search looks inside of names
        // and not just at their start. It needs two characters at least, as an empty key finds
        // nothing.
        Assert.Contains(search.Find(enemy.npc!.name[1..]), row => row.charaMasterData?.id == enemy.id);
        var avatar = MasterData.avatarmasters.Last();
        Assert.Contains(search.Find(avatar.avatarFileName[1..]), row => row.charaMasterData?.name == avatar.avatarFileName);
    }

    [Fact]
    public void Chosen_gear_covers_what_somebody_wears()
    {
        var who = new DebugCharacterMasterData(MasterData.charactermasters.First());
        var tops = MasterData.battleitems.Last(static item => item.categoryType == BattleItem.CategoryType.Tops);
        var look = new DebugCharacterRenderingData(who, [null, tops]);
        // Tops come from the chosen list, where null is passed over, shoes from what the character
        // wears, and a category found in neither gives 0. So the first character in the table has
        // to wear shoes and no accessory.
        Assert.Equal(tops.id, look.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Tops));
        Assert.Equal(who.battleItems.Find(static item => item.categoryType == BattleItem.CategoryType.Shoes)!.battleItemId, look.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Shoes));
        Assert.Equal(0, look.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Accessory));
    }
}
