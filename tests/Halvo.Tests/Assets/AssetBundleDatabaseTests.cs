/*
 * Checks how rows of bundles and their paths become lookups: a key and a short name lead to a
 * bundle and a full path, and the files of an effect or a garment are gathered under one name. The
 * static constructor fills one database that the lookups share, while the gear test registers its
 * row with the process-wide manifest, as BattleItemData is given no database.
 */
using System.Linq;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Assets;

public class AssetBundleDatabaseTests : HostTest
{
    static readonly AssetBundleDatabase Database = new();

    static AssetBundleDatabaseTests() => Database.Register(
    [
        Row("npc__heroes", "npc_3_talk/base.png"),
        Row("npc__guides", "npc_3_talk/base.png", "npc_9_talk/base.v2.png"),
        Row("icon_soul__all", "icon_soul_1.png"),
        Row("skill_effects_atlas__hits", "ef_punch/page.png", "ef_punch/page2.png", "ef_punch/atlas.txt"),
        Row("skill_effects_bytes__hits", "ef_punch/skeleton.SKEL"),
        Row("avatar_item_girl__wardrobe", "girl_tops_1203/chest.png", "girl_tops_1203/arm.png"),
        Row("tips", "tips_1.png"),
    ]);

    static ManifestData Row(string name, params string[] paths) => new() { name = name, assetNames = [.. paths.Select(path => $"{name}.ab/{path}")] };

    /// <summary>
    /// Only the last extension is left out, so base.v2.png is asked for as base.v2. Case counts
    /// here: Icon_soul_1 finds nothing.
    /// </summary>
    [Theory]
    [InlineData("npc", "npc_3_talk/base", "npc__heroes", "npc__heroes.ab/npc_3_talk/base.png")]
    [InlineData("npc", "npc_9_talk/base.v2", "npc__guides", "npc__guides.ab/npc_9_talk/base.v2.png")]
    [InlineData("soul_icon", "icon_soul_1", "icon_soul__all", "icon_soul__all.ab/icon_soul_1.png")]
    [InlineData("soul_icon", "Icon_soul_1", null, null)]
    [InlineData("tip", "tips_1", null, null)]
    public void Short_names_lead_to_bundles(string key, string name, string? bundle, string? path)
    {
        Assert.Equal(bundle != null, Database.Get(key, name, out var foundBundle, out var foundPath));
        // After a miss both results are empty text, not null.
        Assert.Equal((bundle ?? "", path ?? ""), (foundBundle, foundPath));
    }

    /// <param name="part">What the wardrobe holds for gear 5.</param>
    [Theory]
    [InlineData("girl_tops_5", Character.AvatarType.Girl, BattleItem.CategoryType.Tops, true)]
    [InlineData("girl_tops_5", Character.AvatarType.Large, BattleItem.CategoryType.Tops, false)]
    [InlineData("girl_5", Character.AvatarType.Girl, BattleItem.CategoryType.Accessory, true)]
    [InlineData("girl_accessory_5", Character.AvatarType.Girl, BattleItem.CategoryType.Accessory, false)]
    public void GearKnowsWhetherAFigureCanWearIt(string part, Character.AvatarType figure, BattleItem.CategoryType kind, bool expected)
    {
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase([Row("avatar_item_girl__wardrobe", part + "/piece.png")]);
        // Gear 5 for Girl and Tops is found under girl_tops_5; an accessory is found without its
        // kind, under girl_5.
        Assert.Equal(expected, new BattleItemData { id = 5, avatarType = figure, categoryType = kind }.isExistItemAssetBundle);
    }

    [Fact]
    public void Effects_and_garments_are_put_together()
    {
        // Unlike the short names above, effects and garments are found in another case than that
        // of their folders.
        var effect = Database.abKeyDataForSkillEffect!.GetData("EF_punch")!;
        // The atlas row lists two pages and a text file, yet the count is 2.
        Assert.Equal(("skill_effects_atlas__hits", "skill_effects_bytes__hits", 2), (effect.assetBundleNameForAtlas, effect.assetBundleNameForBytes, effect.fullPathesForAtlas.Count));
        Assert.EndsWith("skeleton.SKEL", effect.fullPathForBytes);
        Assert.Equal(2, Database.abKeyDataForAvatarItem!.GetData("Girl_Tops_1203")!.fullPathes.Count);
        // A database that was given no rows answers with a null name, where a filled one gives
        // empty text.
        Assert.False(new AssetBundleDatabase().Get("npc", "npc_3_talk/base", out var bundle, out _));
        Assert.Null(bundle);
    }
}
