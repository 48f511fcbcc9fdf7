/*
 * Fills a bag with one card for each skill that is not a counter, opens the item list on its card
 * category and times whole frames, first at rest, then while the content is moved by hand. The
 * user data is set before the scene is changed, and the steps in between let scene and category
 * settle before the clock runs.
 */
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Stage = Tour.Stage;

namespace Bench;

/// <summary>The bag with all cards of the game: at rest, and with a new row of cards every few frames.</summary>
public sealed class CardsBench : IBench
{
    public string Name => "cards";

    public void Run(Table table)
    {
        using var host = Frames.Open(Folders.Content);
        Device.ServerIsLocal = true;
        Stage.OpenLayouts();
        using var stage = new Stage();
        // Ids start at 1 and levels go round from 1 to 5: the seventh skill, with i = 6, gets id 7
        // and level 2.
        MyUserData.Instance = new UserinfoResponse
        {
            user = new UserLargeData { coin = 128500, factionId = 1, tutorialProgress = TutorialUtil.StartupComplete }, userItems = [], characters = [], userSouls = [],
            skillCards = [.. MasterData.skills.Where(skill => skill.usableType != Skill.UsableType.Counter).Select((skill, i) => new SkillCardData { id = i + 1, skillId = skill.id, skillLevel = 1 + i % 5, totalGotCount = i, skillValueType = Skill.ValueType.Power, skillValueBase = i })],
        };
        Managers.Get<SceneManager>().ChangeScene<UsualItemListScene>();
        for (var i = 0; i < 120; i++) host.Step();
        var bag = World.FindAll<UsualItemListController>().First();
        bag.OnChangeCategory(UsualItemListController.Category.SkillCards);
        for (var i = 0; i < 60; i++) host.Step();
        table.Measure("cards at rest", host);
        var content = bag.Object.GetBelow<SkillCardGridList>()!.scrollRect.Content!;
        var way = 0f;
        // This delegate steps the host itself, so that the content moves before each step. Drawing
        // was switched on by the measurement before.
        table.Measure("scrolled by 40 in each frame", () =>
        {
            // With a height of 2500 the place runs 40, 80 and so on to 1960, then 0 again.
            way = (way + 40) % (content.Height - 500);
            content.Y = way;
            host.Step();
            host.FinishPicture();
        });
    }
}
