using System;
using System.Linq;
using System.Threading;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Characters;

namespace Tour.Stops.Tutorial;

/// <summary>A new player who does what he is told: listens, taps what shines, and fights when nobody tells him anything.</summary>
/// <param name="secondsALine">0 for somebody who taps everything away.</param>
sealed class Pupil(Visitor visitor, float secondsALine = 0)
{
    /// <summary>Five long turns in the arena take five minutes.</summary>
    const float Patience = 480;

    public const string Name = "はやて";

    readonly Thumb thumb = new(visitor);
    readonly Reader? reader = secondsALine > 0 ? new(secondsALine) : null;
    double idleSince;

    public static int Progress => MyUserData.Instance?.user?.tutorialProgress ?? 0;

    /// <param name="pictures">One of each station, as the player finds it.</param>
    /// <param name="isEnough">He is called away earlier.</param>
    public void LearnUntil(int step, bool pictures = false, Func<bool>? isEnough = null)
    {
        var (last, since, isSeen) = (-1, Time.Now, false);
        while (Progress < step && isEnough?.Invoke() != true)
        {
            if (Progress != last)
            {
                Console.WriteLine($"{Time.Now:0} s: {Progress}");
                (last, since, isSeen) = (Progress, Time.Now, !pictures);
            }
            if (!isSeen && !Visitor.IsShieldUp())
            {
                visitor.Wait(1.2f);
                visitor.Picture($"{last:0000}");
                isSeen = true;
            }
            if (Time.Now - since > Patience)
            {
                visitor.Picture("stuck");
                throw new TourException($"nothing more is learned at {Progress}, on {SceneName}");
            }
            if (Act() is { } deed) Console.WriteLine($"  {Time.Now:0.0} {deed}");
            visitor.Wait(0.3f);
        }
        Console.WriteLine($"{Time.Now:0} s: {Progress}");
    }

    public static string SceneName => Managers.Get<SceneManager>().currentMainScene?.Name ?? "none";

    /// <summary>In a fight, what the hand points at.</summary>
    public string? FollowLesson() => World.Find<BattleTutorialWindow>() != null && (Visitor.Guide.isSpotlightDisplayed || Visitor.Guide.isHandDisplayed) ? TapHand("lesson") : null;

    string? Act()
    {
        if (Enum.GetValues<ShieldObject.Type>().Any(ShieldObject.IsEnabled))
        {
            // A message about a refused call lies over the shield.
            if (Visitor.IsSeen("OkButton") && Visitor.Find("OkButton") is { ActiveInHierarchy: true } ok && ok.GetAbove<GeneralPopup>() != null)
            {
                visitor.Tap(ok);
                return "message";
            }
            // The server answers at the speed of real life.
            Thread.Sleep(20);
            return null;
        }
        if (Visitor.Guide.isProgressWindowInstantiated && Visitor.Guide.progressWindow.Object.Active) return null;
        if (World.Find<HalvoInputField>() is { Object.ActiveInHierarchy: true, Text: "" } field) return TellName(field);
        if (reader?.IsReading() == true) return null;
        // A message lies over everything.
        if (Visitor.IsReady("OkButton") && Visitor.Find("OkButton") is { ActiveInHierarchy: true } read && read.GetAbove<GeneralPopup>() != null)
        {
            visitor.Wait(secondsALine);
            visitor.Tap(read);
            return "OkButton";
        }
        if (World.Find<LessonFilm>() != null)
        {
            // Its lines are pictures.
            visitor.Wait(secondsALine);
            return Tap(568, 320, "film");
        }
        if (Visitor.Find("LessonTap") is { ActiveInHierarchy: true }) return Tap(568, 320, "battle talk");
        if (FollowLesson() is { } lesson) return lesson;
        if (Thumb.Battle is { logic.isSettled: false } battle) return thumb.Act() ?? EndTurn(battle);
        if (Visitor.Guide.isCharacterInstantiated && Visitor.Guide.character.tutorialShield.Object.ActiveInHierarchy) return Tap(620, 90, "talk");
        if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd) && Visitor.Guide.lastWithoutDisableTagName == TutorialManager.TagName.Tutorial2 && World.Find<DeckEditController>() is { } editor) return LayCard(editor);
        if (!Visitor.Guide.isSpotlightDisplayed && Visitor.Guide.isHandDisplayed) return TapHand("hand");
        if (World.Find<LoginBonusScene>() != null) return Tap(1000, 612, "presents");
        if (World.Find<OrdealPopupScene>() != null && Visitor.IsReady("OrdealCloseButton"))
        {
            visitor.Tap("OrdealCloseButton");
            return "ordeals";
        }
        // From here on nobody leads him; he is curious about the town.
        if (Progress >= TutorialUtil.StartupComplete && SceneName == nameof(MyPageScene) && Visitor.IsReady("MapButton"))
        {
            visitor.Picture("home");
            visitor.Tap("MapButton");
            return "map";
        }
        if (!Visitor.Guide.isSpotlightDisplayed && World.FindAll<SerifBalloon>().FirstOrDefault(static balloon => balloon.Object.ActiveInHierarchy && balloon.Object.Get<CanvasGroup>() is { Alpha: > 0.5f }) is { } words)
        {
            visitor.Tap(words.Object);
            return "words";
        }
        if (Visitor.Guide.isSpotlightDisplayed && Visitor.Find("circle") is { } hole)
        {
            visitor.Tap(hole);
            return "spotlight";
        }
        // The way home had been refused, and the light has gone out.
        if (World.Find<GachaResultScene>() != null) return Tap(425, 612, "way home");
        if (World.Find<StoryAdventureScene>() != null && !Visitor.IsReady("OkButton")) return Tap(568, 200, "story");
        if (Visitor.Find("CompleteButton")?.Get<ButtonBase>() is { isInteractable: false } && !Visitor.IsReady("OkButton"))
        {
            // What is being downloaded comes at the speed of real life, too.
            Thread.Sleep(300);
            return null;
        }
        foreach (var name in new[] { "OkButton", "CompleteButton" })
            if (Visitor.IsReady(name) && Visitor.Find(name) is { ActiveInHierarchy: true } button)
            {
                visitor.Wait(secondsALine);
                visitor.Tap(button);
                return name;
            }
        return Tap(568, 320, "screen");
    }

    string TellName(HalvoInputField field)
    {
        visitor.Wait(1);
        visitor.Tap(field.Object);
        visitor.Type(Name);
        visitor.Picture("name");
        return "name";
    }

    /// <summary>A ghost shows it: the new card goes up into the second place.</summary>
    string LayCard(DeckEditController editor)
    {
        visitor.Wait(1);
        visitor.Picture("deck");
        visitor.Carry(editor.ListCards.First(static card => card.id == MasterData.Constant.TUTORIAL_SKILL_ID), PointerScript.PlaceOf(editor.deckSlots[1].Object), rest: 0.4f);
        return "card into the deck";
    }

    /// <summary>When there has been nothing to do for a while.</summary>
    public string? EndTurn(BattleGameMaster battle)
    {
        if (!battle.logic.IsInMyOrderTime() || !battle.IsAllActionCompleted(false)) idleSince = Time.Now;
        if (Time.Now - idleSince < 4 || World.Find<BattleEndTurnButton>() is not { isFocusable: true } end) return null;
        idleSince = Time.Now;
        visitor.Tap(end.Object);
        return "end of turn";
    }

    string TapHand(string what)
    {
        // A hand at a spotlight only points into it.
        var place = BaseScene.instance!.camera2d.WorldToScreen(Visitor.Guide.isSpotlightDisplayed && Visitor.Find("circle") is { } circle ? circle.Rect.Position : Visitor.Guide.spothand.Rect.Position);
        return Tap(place.X, place.Y, $"{what} at {place.X:0},{place.Y:0}");
    }

    string Tap(float x, float y, string what)
    {
        visitor.Tap(x, y);
        return what;
    }
}
