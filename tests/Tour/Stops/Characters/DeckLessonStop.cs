using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;

namespace Tour.Stops.Characters;

/// <summary>A new player lays his first card into the deck, led by the hand.</summary>
public sealed class DeckLessonStop : Stop
{
    public override string Name => "deck-lesson";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters(isLed: true, before: () =>
        {
            visitor.Game!.Server!.Developer.Progress(TutorialUtil.DeckEditMoveStart);
            visitor.Game!.Server!.Developer.Give(new Prize(Product.Type.SkillCard, MasterData.Constant.TUTORIAL_SKILL_ID));
            var reload = Services.Get<UserService>().Userinfo();
            visitor.WaitUntil(() => reload.IsCompleted, "the player as a pupil");
        });
        visitor.Wait(1);
        visitor.Picture("list");
        visitor.Tap(1000, 512);
        visitor.Await<CharaSkillDeckEditScene>();
        visitor.WaitForScreen();
        visitor.Wait(1.5f);
        visitor.Picture("talk");
        var editor = visitor.Await<DeckEditController>();
        var gift = editor.ListCards.First(static card => card.id == MasterData.Constant.TUTORIAL_SKILL_ID);
        visitor.Listen(() => Visitor.Guide.lastWithoutDisableTagName == TutorialManager.TagName.Tutorial2);
        visitor.Wait(0.9f);
        visitor.Picture("ghost");
        if (Visitor.Find("RecommendButton")?.Get<ButtonBase>()?.light == 1) throw new TourException("A closed button shines.");
        visitor.Carry(gift, PointerScript.PlaceOf(editor.deckSlots[4].Object), rest: 0.4f);
        visitor.WaitUntil(() => editor.deckSlots[4].id == MasterData.Constant.TUTORIAL_SKILL_ID, "the card where he let it go");
        visitor.Picture("laid");
        visitor.Listen(() => Visitor.Guide.isHandDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("home");
        // "By the arrow" may be the small one or the large one.
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd), "the lesson is over");
        visitor.Await<MyPageTopScene>();
        visitor.Wait(2);
        visitor.Picture("story");

        // The deck was kept, but the step got lost: at home it is made up for.
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.DeckEditMoveStart);
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted && !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd), "the lost step");
        visitor.Change<StoryTopScene>();
        visitor.Wait(0.5f);
        visitor.Change<MyPageScene>();
        visitor.WaitUntil(static () => TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd), "the step that is made up for");
        visitor.Await<MyPageTopScene>();
        visitor.Wait(2);
    }
}
