/*
 * Skips the lessons from the progress window for the stops that have brought a player there. It
 * ticks the box, confirms, answers the question for a name if one is due, and then checks name,
 * faction and lesson card at the home.
 */
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Tutorial;

static class SkipWays
{
    /// <summary>From the button over the question, and the name if he has none yet, to the home, where everything is in order.</summary>
    public static void SkipLessons(this Visitor visitor)
    {
        // Taken before the first tap, while the player still stands where the skip begins.
        var isNameless = !TutorialUtil.GetIsAllBattleCleared();
        visitor.Tap("SkipTutorialButton");
        visitor.Wait(1);
        visitor.Picture("question");
        visitor.Tap("SkipCheckBox");
        visitor.Wait(0.3f);
        visitor.Picture("ticked");
        visitor.Tap("SkipOkButton");
        if (isNameless)
        {
            visitor.WaitUntil(static () => World.Find<GeneralTextInputPopup>() != null, "the question for the name");
            visitor.Wait(1);
            visitor.Tap(World.Find<HalvoInputField>()!.Object);
            visitor.Type("はやて");
            visitor.Picture("name");
            visitor.Tap("OkButton");
            visitor.Wait(1.5f);
            visitor.Picture("sure");
            // The first tap sends the name, this one answers the question that follows it.
            visitor.Tap("OkButton");
        }
        visitor.Await<MyPageTopScene>();
        if (MyUserData.Instance is not { user: { name: "はやて", factionId: > 0 } } player) throw new TourException("He has no name or no faction.");
        if (!player.skillCards.Exists(static card => card.skillId == MasterData.Constant.TUTORIAL_SKILL_ID)) throw new TourException("The card of the lessons is missing.");
        // Returns at once if the progress is already at MapEnd.
        new Pupil(visitor).LearnUntil(TutorialUtil.MapEnd);
        visitor.Wait(3);
    }
}
