using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Characters;

public static class CharacterWays
{
    public static CharaTopScene GoToCharacters(this Visitor visitor, object? param = null, Action? before = null, bool isLed = false)
    {
        visitor.GoHome();
        before?.Invoke();
        // Nobody is led by the hand.
        if (!isLed)
        {
            MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
            MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Equip);
        }
        Managers.Get<SceneManager>().ChangeScene<CharaTopScene>(param);
        var screen = visitor.Await<CharaTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("ModeButton"), "the list of characters");
        visitor.WaitForLoading();
        visitor.Wait(1);
        return screen;
    }

    /// <summary>Taps through whatever the guide says.</summary>
    public static void Listen(this Visitor visitor, Func<bool> isOver)
    {
        for (var i = 0; i < 60 && !isOver(); i++)
        {
            visitor.Tap(600, 90);
            visitor.Wait(0.5f);
        }
    }

    /// <summary>Whoever comes for the first time is led from the list to a growth map, and opens the window of the automatic level-up there.</summary>
    /// <param name="answer">What he does with the proposal; without it he goes back.</param>
    public static void LearnToGrow(this Visitor visitor, Action? answer = null)
    {
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list of characters");
        visitor.Listen(static () => Visitor.Guide.isHandDisplayed);
        visitor.Tap(945, 42);
        visitor.Wait(2);
        visitor.Tap(1040, 480);
        var map = visitor.Await<GrowthTreeMap>();
        visitor.WaitUntil(() => map.currentNodeList.Count > 0, "the map");
        visitor.Listen(static () => Visitor.Guide.isHandDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("button");
        visitor.Tap("AutoLevelUpButton");
        visitor.Wait(2.5f);
        visitor.Picture("window");
        visitor.Listen(static () => Visitor.Guide.isSpotlightDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("answers");
        if (answer == null) visitor.Tap("LevelUpCloseButton");
        else answer();
        visitor.WaitUntil(static () => Visitor.Guide.character.tutorialShield.Object.ActiveInHierarchy && !Visitor.IsShieldUp(), "the next step");
        visitor.Wait(0.5f);
        visitor.Picture("node");
        visitor.Listen(static () => Visitor.Guide.growthTutorialCompleted);
        visitor.Listen(static () => Visitor.IsReady("AutoLevelUpButton") && !Visitor.Guide.character.tutorialShield.Object.ActiveInHierarchy);
    }

    /// <summary>The message lies above the shield of the call that waits for it.</summary>
    public static void AnswerError(this Visitor visitor)
    {
        visitor.WaitUntil(static () => Visitor.Find("OkButton") != null, "the message");
        visitor.Wait(0.5f);
        visitor.Tap(568, 222);
    }

    /// <summary>Presses a thing, pulls it somewhere, rests there and lets go.</summary>
    public static void Carry(this Visitor visitor, Component thing, Vector2 to, float rest, Action? whileResting = null)
    {
        const int Steps = 12;
        var from = PointerScript.PlaceOf(thing.Object);
        visitor.Host.Pointer.Down(0, from.X, from.Y);
        for (var i = 1; i <= Steps; i++)
        {
            visitor.Host.Step();
            var place = Vector2.Lerp(from, to, (float)i / Steps);
            visitor.Host.Pointer.Move(0, place.X, place.Y);
        }
        visitor.Wait(0.1f + rest);
        whileResting?.Invoke();
        visitor.Host.Pointer.Up(0, to.X, to.Y);
        visitor.Wait(1.5f);
    }
}
