/*
 * Plays results made by hand, because a normal draw would seldom bring them. Draw opens a real
 * show, and its scene is then given a GachaResultData built from the player's own cards or gear.
 * Finish skips to the shelf and takes the picture. GiftStop uses Draw and Find as well.
 */
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Gacha;

/// <summary>What only comes to those who have much: cards that turn into something else, and gear that finds no room.</summary>
public sealed class ShelvesStop : Stop
{
    const float Edge = 40;

    public override string Name => "shelves";

    public override void Run(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Wait(3);
        Draw<GachaSkillAnimationScene>(visitor, "CardButton");
        var own = MyUserData.Instance!;
        var pack = new GachaResultData(Find(Halvo.Models.Data.Gacha.ContentType.SkillCard), false);
        // Three owned cards below five stars, one for each outcome: star pieces, coins and a plain
        // card. With fewer than three the indexing below throws.
        var plain = own.skillCards.Where(card => card.skillMasterData!.rarity < 5).Take(3).ToList();
        pack.SetData([
            new() { skillId = plain[0].skillId, starPieceAmount = 30 },
            new() { skillId = plain[1].skillId, coinAmount = 500 },
            new() { skillId = plain[2].skillId, skillAmount = 1 },
        ]);
        World.Find<GachaAnimationScene>()!.Play(pack);
        visitor.Wait(0.5f);
        visitor.Tap("SkipButton");
        visitor.Wait(1.6f);
        visitor.Picture("card");
        var icon = PointerScript.PlaceOf(World.Find<GachaSkillCardConvertedIcon>()!.Object);
        // The icon must keep 40 from each side: an X of 40 passes, 39 fails.
        if (icon.X < Edge || icon.X > Screen.Width - Edge || icon.Y < Edge || icon.Y > Screen.Height - Edge)
            throw new TourException($"What the card became stands at {icon}, out of sight.");
        Finish(visitor, "SkipAllButton", "cards");

        visitor.Tap(45, 603);
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the cards again");
        visitor.Wait(1);
        visitor.Tap(45, 603);
        visitor.Wait(3);
        Draw<GachaGearAnimationScene>(visitor, "GearButton");
        var sent = MasterData.battleitems.Where(gear => gear.rarity == 3).Take(2)
            .Select(gear => new UserGiftData { productType = Product.Type.BattleItem, productNumber = gear.id, amount = 1 }).ToList();
        // Kept and sent gear must share one shelf: 9 and 2 make 11, 1 and 1 make 2, 0 and 1 make
        // 1. Only the last goes in as a single draw, since the flag below asks for more than one.
        // The player needs at least nine pieces, or the first count falls short.
        foreach (var (kept, gifts) in new[] { (9, 2), (1, 1), (0, 1) })
        {
            var darts = new GachaResultData(Find(Halvo.Models.Data.Gacha.ContentType.BattleItem), kept + gifts > 1);
            darts.SetData([.. own.userBattleItems.Take(kept).Select(gear => gear.id)], sent.Take(gifts).ToList());
            World.Find<GachaAnimationScene>()!.Play(darts);
            visitor.Wait(0.5f);
            Finish(visitor, "SkipButton", $"gear-{kept}-{gifts}");
            // Inactive items are left out, for only what is visible counts as shown.
            var shown = World.FindAll<GachaResultItem>().Count(item => item.Object.ActiveInHierarchy);
            if (shown != kept + gifts) throw new TourException($"{kept} kept and {gifts} sent: {shown} are on the shelf.");
        }
    }

    /// <summary>
    /// Throws when no lottery of this kind is open at the moment.
    /// </summary>
    internal static GachaData Find(Halvo.Models.Data.Gacha.ContentType content) => MasterData.gachas.First(gacha => gacha.contentType == content && gacha.IsOpen(DateTimeUtil.Now));

    /// <summary>
    /// Returns while the show is still running, so that the caller can put its own result into the
    /// scene.
    /// </summary>
    internal static void Draw<T>(Visitor visitor, string door) where T : class
    {
        visitor.Tap(door);
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the list");
        visitor.Wait(1);
        visitor.Tap("DrawButton");
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.Await<T>();
        visitor.WaitForScreen();
        visitor.Wait(1);
    }

    static void Finish(Visitor visitor, string skip, string picture)
    {
        visitor.Tap(skip);
        visitor.WaitForShelf();
        visitor.Wait(1);
        visitor.Picture(picture);
    }
}
