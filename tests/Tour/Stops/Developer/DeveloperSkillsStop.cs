/*
 * Plays a skill with its extras on the skill screen and follows it from its start over the first
 * flying number to its end. Then it goes through the tabs for people and gear, and searches the
 * master data, where a result with a motion effect is tapped. Search writes the time of every
 * search to the console.
 */
using System;
using System.Diagnostics;
using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>A skill on the board with helpers, numbers and somebody who is sent flying; then other people, gear, effects and motions.</summary>
public sealed class DeveloperSkillsStop : Stop
{
    public override string Name => "developer-skills";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "技と動き");
        var scene = visitor.Await<DebugSkillScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        visitor.Tap("AdditionalAttackButton");
        visitor.Tap("KnockBackButton");
        visitor.Tap("FlyObjectSwitch");
        visitor.Tap("EffectsTab");
        visitor.Tap(scene.Object.GetAllBelow<DebugSkillEffectItem>().ElementAt(2).Object);
        visitor.Tap(scene.Object.GetAllBelow<DebugSkillSelectionButton>().First().Object);
        // Waiting for the start comes first: otherwise the later wait for the end could be met
        // before the skill has begun.
        visitor.WaitUntil(() => scene.skillStage.isPlaying, "the skill begins");
        // The number is a sign that a blow has landed, so the picture does not depend on how long
        // the skill takes to get there.
        visitor.WaitUntil(static () => World.Find<BattleFlyingAdditionNumber>() != null, "a number");
        visitor.Wait(0.3f);
        visitor.Picture("skill");
        visitor.WaitUntil(() => !scene.skillStage.isPlaying, "the skill ends");

        visitor.Tap("PeopleTab");
        visitor.Tap("TableButton");
        visitor.WaitForLoading();
        visitor.Tap(scene.Object.GetAllBelow<DebugCharacterSelectionButton>().ElementAt(3).Object);
        visitor.Tap("RangeButton");
        visitor.WaitForLoading();
        visitor.Picture("range");
        visitor.Tap("GearTab");
        visitor.Tap("PartButton");
        visitor.Tap(scene.Object.GetAllBelow<DebugBattleItemButton>().ElementAt(1).Object);
        visitor.WaitForLoading();
        visitor.Picture("gear");

        Search("黒門");
        // The same key again: both calls write their own time, so a repeated search can be
        // compared with the first.
        Search("黒門");
        visitor.WaitForLoading();
        visitor.Picture("search");
        Search("skill:2004");
        visitor.Wait(0.3f);
        // Results without a motion effect are passed over; First throws if the search for this
        // skill brings none that has one.
        visitor.Tap(scene.Object.GetAllBelow<DebugMasterSearchResultItem>().First(static item => item.data?.motionEffectData != null).Object);
        visitor.Wait(0.5f);
    }

    static void Search(string key)
    {
        var field = World.Find<DebugMasterSearchController>()!.Object.GetBelow<HalvoInputField>()!;
        field.Text = key;
        // The clock starts after the field is found and filled, and the handler is called directly
        // instead of through a tap, so hardly more than the search itself is measured.
        var clock = Stopwatch.StartNew();
        World.Find<DebugMasterSearchController>()!.OnClickSearchButton();
        Console.WriteLine($"\"{key}\" found in {clock.Elapsed.TotalMilliseconds:0.0} ms");
    }
}
