using System;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Characters;

/// <summary>With too few decks nobody leaves the characters, neither with the arrow nor home, from the list or from a room above it.</summary>
public sealed class CharactersRefusedStop : Stop
{
    public override string Name => "characters-refused";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters();
        // As if he had taken the decks of all but one apart.
        var hero = MyUserData.Instance!.characters[0].id;
        foreach (var card in MyUserData.Instance.skillCards)
            if (card.equippedCharacterId != hero) card.SetEquippedCharacterId(0);
        Refuse(visitor, () => visitor.Tap("homeButton"));
        Refuse(visitor, () => visitor.Tap(45, 603));
        visitor.Tap("DeckEditButton");
        visitor.Await<CharaSkillDeckEditScene>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        Refuse(visitor, () => visitor.Tap("homeButton"));
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => World.Find<CharaSkillDeckEditScene>() == null && Visitor.IsReady("ModeButton"), "the arrow leads to the list");
        visitor.Tap("ModeButton");
        visitor.Wait(1);
        foreach (var room in (string[])["EquipButton", "EnhanceButton"])
        {
            visitor.Tap(room);
            visitor.WaitForScreen();
            visitor.Wait(1.5f);
            Refuse(visitor, () => visitor.Tap("homeButton"));
            visitor.Tap(45, 603);
            visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "back to the list");
            visitor.Wait(0.5f);
        }
        Refuse(visitor, () => visitor.Tap("homeButton"));
    }

    static void Refuse(Visitor visitor, Action leave)
    {
        leave();
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the refusal");
        visitor.Wait(0.5f);
        visitor.Picture("refusal");
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => World.Find<GeneralPopup>() == null, "it closes");
        visitor.Wait(0.3f);
    }
}
