/*
 * Opens detail popups over an empty ground page: first for a gacha ticket and for the rarest gear
 * as plain products, then for the same gear as a piece the player owns. The local Take opens,
 * pictures and closes a popup before the next one comes. The last popup is opened without it and
 * stays open when Run ends.
 */
using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Widgets;

/// <summary>What a tap on a thumbnail tells: of an item, of gear that one may get, and of one's own.</summary>
public sealed class DetailsStop : SampleStop
{
    public override string Name => "thumbnails-details";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        visitor.Show("Widgets/PopupGround");
        var scenes = Managers.Get<SceneManager>();
        void Take<T>(string name, Action open) where T : PopupSceneRoot
        {
            open();
            var popup = visitor.Await<T>();
            visitor.Wait(1.5f);
            visitor.Picture(name);
            popup.Close();
            // Closing takes frames; without this wait the next popup could open while this one is
            // still active.
            visitor.WaitUntil(() => !scenes.IsActive<T>(), "the popup closes");
        }
        // Takes a ticket only if some gacha asks for it; First throws if there is none.
        var ticket = MasterData.items.First(item => item.category == Item.Category.GachaTicket && MasterData.gachas.Any(gacha => gacha.ticketItemId == item.id));
        Take<UsualItemDetailPopupScene>("item", () => new ProductDataWithAmount(ticket.productData, 3).OpenDetail(scenes, null));
        var gear = MasterData.battleitems.OrderByDescending(row => row.rarity).First();
        Take<BattleItemDetailPopupScene>("gear", () => gear.productData.OpenDetail(scenes, null));

        var effects = MasterData.passiveeffectlevelmasters.ToList();
        // The experience lies 20 points above what level 4 needs, and the third effect id is 0
        // beside two real ones.
        var owned = new UserBattleItemData
        {
            battleItemId = gear.id, level = 4, levelExperiencePoint = gear.GetExperiencePointsNeededAtLevel(4) + 20, power = 128, technique = 64, defense = 32, equipCost = 12,
            passiveEffectLevelMasterId1 = effects[0].id, passiveEffectLevelMasterId2 = effects[^1].id, passiveEffectLevelMasterId3 = 0,
        };
        var param = new BattleItemDetailPopupScene.Param { userBattleItemData = owned };
        param.SetupSellButton(owned, _ => { });
        param.SetupEnhanceButton(owned, _ => { });
        BattleItemDetailPopupScene.Open(scenes, param);
        visitor.Await<BattleItemDetailPopupScene>();
        visitor.Wait(1.5f);
    }
}
