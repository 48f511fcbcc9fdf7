/*
 * Fills the player's data with a made-up stock drawn from the master data, opens the item list and
 * pictures one tab after the other. The data must be set before ChangeScene, so that the scene
 * finds it when it starts.
 */
using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Widgets;

/// <summary>The bag: souls with greyed pictures of those that one lacks, collections, tickets, and the skill cards.</summary>
public sealed class InventoryStop : PlayerStop
{
    public override string Name => "inventory";

    protected override void Show(Visitor visitor)
    {
        Player.characters = [new CharacterLargeData { id = 1, characterMasterId = MasterData.charactermasters.First().id }];
        // Leaves out the second of every three souls. The later i counts only those kept, and %
        // binds before +: the seventh has i = 6, so 3 + 42 % 40 = 5.
        Player.userSouls = [.. MasterData.souls.Where((_, i) => i % 3 != 1).Select((soul, i) => new UserSoulData { soulId = soul.id, havingAmount = 3 + i * 7 % 40 })];
        Player.userItems = [.. MasterData.items.Where((_, i) => i % 3 != 1).Select((item, i) => new UserItemData { itemId = item.id, havingAmount = 1 + i * 5 % 30 })];
        // Every seventh skill gives a card. Counted from 0, cards 1, 4, 7 are worn by character 1,
        // cards 2, 6, 10 are new as of now, and cards 0, 3, 6 heal.
        Player.skillCards = [.. MasterData.skills.Where((_, i) => i % 7 == 0).Select((skill, i) => new SkillCardData { id = i + 1, skillId = skill.id, skillLevel = 1 + i % 5, totalGotCount = 3 + i, equippedCharacterId = i % 3 == 1 ? 1 : 0, createdAt = i % 4 == 2 ? DateTime.UtcNow : default, skillValueType = i % 3 == 0 ? Skill.ValueType.Heal : Skill.ValueType.Power, skillValue = 120 - i, skillValueBase = 120 - i })];
        Managers.Get<SceneManager>().ChangeScene<UsualItemListScene>();
        var scene = visitor.Await<UsualItemListScene>();
        visitor.Wait(2);
        var tabs = scene.Object.GetAllBelow<UsualItemListTabButton>();
        void Take(UsualItemListController.Category category)
        {
            // The category's number is the index of its tab, so both orders must agree.
            visitor.Tap(tabs[(int)category].Object);
            visitor.Wait(1.5f);
            visitor.Picture(category.ToString().ToLowerInvariant());
        }
        visitor.Picture("souls");
        Take(UsualItemListController.Category.GachaTicket);
        Take(UsualItemListController.Category.Collection);
        Take(UsualItemListController.Category.Others);
        Take(UsualItemListController.Category.SkillCards);
    }
}
