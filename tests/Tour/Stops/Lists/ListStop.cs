/*
 * Fills the player's cards with the game's skills, except counters, and opens them in the list. A
 * finger then throws the list, a card is opened from where it comes to rest, and at the end the
 * number of built rows is checked.
 */
using System;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Lists;

/// <summary>All cards of the game in one list: at its start, thrown by a finger, and where it comes to rest.</summary>
public sealed class ListStop : PlayerStop
{
    public override string Name => "list";

    protected override void Show(Visitor visitor)
    {
        Player.characters = [];
        Player.userSouls = [];
        // Levels run from 1 to 5 and start again. The count lies between 2 and 61, as i * 7 is
        // taken modulo 60 before 2 is added: i = 9 gives 63 % 60 + 2 = 5.
        Player.skillCards = [.. MasterData.skills.Where(skill => skill.usableType != Skill.UsableType.Counter).Select((skill, i) => new SkillCardData
        {
            id = i + 1, skillId = skill.id, skillLevel = 1 + i % 5, totalGotCount = 2 + i * 7 % 60, skillValueType = Skill.ValueType.Power, skillValue = 60 + i, skillValueBase = 60 + i,
        })];
        Managers.Get<SceneManager>().ChangeScene<UsualItemListScene>();
        var scene = visitor.Await<UsualItemListScene>();
        visitor.Wait(1);
        visitor.Tap(scene.Object.GetAllBelow<UsualItemListTabButton>()[0].Object);
        visitor.Wait(1);
        visitor.Picture("start");
        var pointer = visitor.Host.Pointer;
        var from = new Vector2(640, 120);
        pointer.Down(0, from.X, from.Y);
        // Six moves of 70, a thirtieth of a second apart, lead from 120 to 540. The waits between
        // them let the list see a movement and not one jump.
        for (var i = 1; i <= 6; i++)
        {
            visitor.Wait(1 / 30f);
            pointer.Move(0, from.X, from.Y + i * 70);
        }
        visitor.Wait(1 / 30f);
        // Let go where the last move ended, shortly after it, so that the list still has its
        // speed.
        pointer.Up(0, from.X, from.Y + 420);
        visitor.Wait(0.1f);
        visitor.Picture("thrown");
        visitor.Wait(2.5f);
        visitor.Tap(scene.Object.GetBelow<SkillCardGridList>()!.displayedItems[1].Object.GetBelow<SkillCardGridItem>()!.Object);
        visitor.Await<SkillCardDetailPopupScene>();
        visitor.Wait(1.5f);
        visitor.Picture("detail");
        visitor.Await<SkillCardDetailPopupScene>().Close();
        visitor.Wait(1);
        // Checked after the throw, so that rows added while the list was moving are counted too.
        if (scene.Object.GetBelow<SkillCardGridList>()!.instantiatedItems.Count > 5) throw new InvalidOperationException("There are more rows than can be seen.");
    }
}
