/*
 * Fills the grid of one page with thumbnails and emblems, each in a new cell, so the order of the
 * calls is the order in which the cells are added. Gear comes first, then products through the
 * local Show, then characters, symbols and ranks. The two effect thumbnails are already on the
 * page and only get their data. At the end one of them is tapped, and what the tap brings up stays
 * for the end of the stop.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Widgets;

/// <summary>Every kind of thing under its thumbnail, with emblems, ranks and the explanation of an effect.</summary>
public sealed class ThumbnailsStop : SampleStop
{
    public override string Name => "thumbnails";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var page = visitor.Show("Widgets/Thumbnails");
        var grid = page.Find("Grid")!;
        SceneObject Cell()
        {
            var cell = new SceneObject("Cell", grid);
            // The value is thrown away; the property is read only for what reading it does to the
            // new object.
            _ = cell.Rect;
            return cell;
        }

        // One piece for each pair of rarity and avatar type, sorted by rarity. Every second one is
        // kept, up to nine, so the choice spreads over the rarities; nine cells need at least 17
        // pairs.
        foreach (var gear in MasterData.battleitems.GroupBy(gear => (gear.rarity, gear.avatarType)).Select(group => group.First()).OrderBy(gear => gear.rarity).Where((_, i) => i % 2 == 0).Take(9))
        {
            // Gear above rarity 4 is at its highest level, the rest at 7. The second effect is 0
            // above rarity 3 and null below that, so rarity 4 has level 7 with a 0.
            ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, Cell()).SetData(new UserBattleItemData
            {
                battleItemId = gear.id, level = gear.rarity > 4 ? gear.GetMaxLevel() : 7,
                passiveEffectLevelMasterId1 = MasterData.passiveeffectlevelmasters.First().id, passiveEffectLevelMasterId2 = gear.rarity > 3 ? 0 : null,
            });
        }
        void Show(Product.Type type, int number, int amount = 1) => ItemThumbnailWithAmount
            .Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, Cell())
            .SetData(new ProductDataWithAmount(type, number, amount, null)).SetOnClickDefault();
        Show(Product.Type.Coin, 1000, 3);
        Show(Product.Type.Stone, 50);
        Show(Product.Type.Ruby, 5);
        Show(Product.Type.SkillCard, MasterData.skills.First(skill => skill.rarity == 4).id, 2);
        // The first item of each of the first three categories, in the order of the master data.
        foreach (var item in MasterData.items.GroupBy(item => item.category).Select(group => group.First()).Take(3)) Show(Product.Type.Item, item.id, 12);
        Show(Product.Type.Soul, MasterData.souls.First().id, 20);
        Show(Product.Type.UserSymbol, MasterData.usersymbolmasters.First().id);
        Show(Product.Type.Character, MasterData.charactermasters.First().id);
        CharacterThumbnail.CreateMediumThumbnail(Cell()).SetData(MasterData.charactermasters.Last());
        var colors = MasterData.colors.ToList();
        // Uses the second and fourth colors, so the master data must hold at least four. The
        // second symbol part is left unset.
        Symbol.Create(Sized(Cell())).Setup(new UserSymbolSettingData { userSymbolMasterId1 = 1, colorId1 = colors[1].id, userSymbolMasterId3 = 5, colorId3 = colors[3].id });
        Symbol.Create(Sized(Cell())).Setup(3, FactionData.FactionEmblemType.Size200x200);
        var team = Symbol.Create(Sized(Cell()));
        team.SetTeamSize();
        team.SetupTeamEmpty();
        team.FixParentSize();
        BattleClass.Create(Cell()).Setup(new UserBattleRankData { classNo = 12 });
        ArenaRank.Create(Cell()).Setup(User.ArenaRankCode.RankA, 3);
        ArenaRank.Create(Cell()).Setup(User.ArenaRankCode.RankS, null);
        var effect = page.Find("Effect")!.Get<PassiveEffectThumbnail>()!;
        // Effect id 0 stands beside a real id in the next call, so both cases are on the page.
        page.Find("Empty")!.Get<PassiveEffectThumbnail>()!.SetData(0, 20);
        effect.SetData(MasterData.passiveeffectlevelmasters.First().id, null);
        visitor.Wait(1);
        visitor.Tap(effect.Object);
        visitor.Wait(0.5f);
    }

    /// <summary>
    /// Puts a child of 100 by 100 into the cell and returns it, so that a symbol gets a parent with
    /// a size of its own instead of the cell.
    /// </summary>
    static SceneObject Sized(SceneObject cell)
    {
        var place = new SceneObject("Place", cell);
        place.Rect.Size = new Vector2(100);
        return place;
    }
}
