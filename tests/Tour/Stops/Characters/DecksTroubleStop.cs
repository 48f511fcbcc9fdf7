using System.Linq;
using Halvo;
using Halvo.Server;

namespace Tour.Stops.Characters;

/// <summary>The server does not take a deck, and does not tell how far a character has grown: nothing is lost, and every way stays open.</summary>
public sealed class DecksTroubleStop : Stop
{
    public override string Name => "decks-trouble";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToCharacters();
        visitor.Tap(1000, 512);
        var editor = visitor.Await<DeckEditController>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        visitor.Tap("RecommendButton");
        visitor.Wait(2.5f);
        var deck = editor.deckSlots.Select(static slot => slot.id).ToList();
        server.Next("character/skill_deck/change", Trick.Error, 2002, 2);
        visitor.Tap("homeButton");
        visitor.AnswerError();
        visitor.Wait(1);
        visitor.Tap(45, 603);
        visitor.AnswerError();
        visitor.Wait(1);
        visitor.Picture("kept");
        if (!editor.isDirty || !editor.deckSlots.Select(static slot => slot.id).SequenceEqual(deck)) throw new TourException("the deck on the table has changed");
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list");
        visitor.Wait(1);

        visitor.Tap("ModeButton");
        visitor.Wait(1.5f);
        server.Next("character/growth/unlocked", Trick.Error, 2002);
        visitor.Tap(1040, 480);
        visitor.Await<GrowthTreeMap>();
        visitor.AnswerError();
        visitor.Wait(1);
        visitor.Picture("map");
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list again");
        visitor.Wait(1);
    }
}
