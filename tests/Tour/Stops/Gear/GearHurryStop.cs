/*
 * Tests the forge and the sale in three parts that share one signed-in player. First the show of
 * an enhancement is opened with invented data and hurried from many frames, and each time it must
 * call back once. Then a sale loses its answer and must still take one piece and pay one price.
 * Last, CompareForecasts enhances a piece for real, round by round, and holds the client's
 * forecast against what comes back.
 */
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Home;
using Trick = Halvo.Server.Trick;

namespace Tour.Stops.Gear;

/// <summary>The blows cut short at every moment end once, and a lost answer neither sells nor burns anything twice.</summary>
public sealed class GearHurryStop : Stop
{
    const int AllOfShow = 160;

    public override string Name => "gear-hurry";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var scenes = Managers.Get<SceneManager>();
        var before = MyUserData.Instance!.userBattleItems.First(static item => !item.IsMaxLevel());
        // Made up for the show alone: two levels, 200 points and 4 defense more. No server call is
        // involved.
        var after = new UserBattleItemData { id = before.id, battleItemId = before.battleItemId, level = before.level + 2, levelExperiencePoint = before.levelExperiencePoint + 200, defense = before.defense + 4 };
        // Frames 1, 7, 13 and on to 157. The counter is declared inside the loop, so a late
        // callback from one show cannot be charged to the next.
        for (var frame = 1; frame < AllOfShow; frame += 6)
        {
            var ends = 0;
            EquipItemEnhanceRenderingScene.Open(scenes, new(before, after, 200, () => ends++));
            visitor.Await<EquipItemEnhanceRenderingScene>();
            visitor.Wait(frame * Const.spf);
            for (var tries = 0; World.Find<EquipItemEnhanceRenderingScene>() is { } show; tries++)
            {
                if (tries > 100) throw new TourException($"Hurried from frame {frame} on, the show never ends.");
                // Skipping and closing take turns every three frames, so each also comes right
                // after the other.
                if (tries % 2 == 0) show.OnClickSkip();
                else show.TryClose();
                visitor.Wait(3 * Const.spf);
            }
            visitor.Wait(0.2f);
            if (ends != 1) throw new TourException($"Hurried from frame {frame} on, the show ended {ends} times.");
        }

        scenes.ChangeScene<EquipItemListScene>();
        var list = visitor.Await<EquipItemListScene>();
        visitor.WaitUntil(() => Visitor.IsReady("SellButton"), "the shelves");
        visitor.Wait(1);
        var (user, sold) = (MyUserData.Instance!, MyUserData.Instance!.userBattleItems.First(static item => item.IsSellable()));
        var coins = user.user.coin;
        // Must be set before the sale is confirmed, as it applies to the next call of this path.
        visitor.Game!.Server!.Developer.Next("api/user/battle_item/sell", Trick.DropAfter);
        list.controller.OnPopupClickSell(sold);
        // One or two confirmations may come before the result. Each round takes whichever button
        // appears, and the loop ends early once CloseButton is there.
        for (var page = 0; page < 2 && !Visitor.IsReady("CloseButton"); page++)
        {
            visitor.WaitUntil(() => Visitor.IsReady("OkButton") || Visitor.IsReady("CloseButton"), "the question");
            if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
            visitor.Wait(1);
        }
        visitor.WaitUntil(() => Visitor.IsReady("CloseButton"), "the coins in spite of the lost answer");
        visitor.Tap("CloseButton");
        visitor.Wait(1);
        // Reads the instance again, so the check holds even if the answer put a new one in its
        // place.
        user = MyUserData.Instance!;
        // With 100 coins and a price of 30 there must be exactly 130; 100 or 160 throws, and so
        // does a piece that is still owned.
        if (user.userBattleItems.Exists(item => item.id == sold.id) || user.user.coin != coins + sold.battleItemData!.priceForSell) throw new TourException($"Sold for {user.user.coin - coins} coins.");
        CompareForecasts(visitor);
    }

    /// <summary>What the forge promises is what the server makes, from the first level to the last.</summary>
    static void CompareForecasts(Visitor visitor)
    {
        // The piece with the highest maximum level leaves room for the most rounds.
        var id = MyUserData.Instance!.userBattleItems.Where(static item => !item.IsMaxLevel()).MaxBy(static item => item.battleItemData!.GetMaxLevel())!.id;
        foreach (var number in new[] { 1, 1, 2, 3, 4, 6, 10, 10 })
        {
            var all = MyUserData.Instance!.userBattleItems;
            var before = all.First(item => item.id == id);
            // Takes the least rare sellable pieces first and never the piece being forged. The
            // rounds stop early when too few are left or the top level is reached.
            var materials = all.Where(item => item.id != id && item.IsSellable()).OrderBy(static item => item.battleItemData!.rarity).Take(number).ToList();
            if (before.IsMaxLevel() || materials.Count < number) break;
            var (forecast, gear) = (GearForecast.CalcExp(before, materials), before.battleItemData!);
            // A null effect means that the slot keeps its present id; index 0 stands for slot 1.
            var effects = GearForecast.FindEffects(before, forecast.afterLevel).Select((effect, i) => effect ?? before.GetPassiveEffectLevelMasterId(i + 1));
            var call = Services.Get<UserBattleItemService>().Enhance(before.id, [.. materials.Select(static item => item.id)]);
            visitor.WaitUntil(() => call.IsCompleted, "the forge");
            visitor.Wait(0.5f);
            var after = MyUserData.Instance!.userBattleItems.First(item => item.id == id);
            // Both strings list level, power, technique, defense and the three effects in the same
            // order, so one comparison covers them all and the error shows both sides.
            string promised = $"{forecast.afterLevel} {gear.GetPowerByLevel(forecast.afterLevel)} {gear.GetTechniqueByLevel(forecast.afterLevel)} {gear.GetDefenseByLevel(forecast.afterLevel)} {string.Join(',', effects)}",
                made = $"{after.level} {after.power} {after.technique} {after.defense} {after.passiveEffectLevelMasterId1},{after.passiveEffectLevelMasterId2},{after.passiveEffectLevelMasterId3}";
            if (promised != made) throw new TourException($"Promised {promised}, made {made}.");
        }
    }
}
