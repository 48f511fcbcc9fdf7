using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;

namespace Tour.Stops.Characters;

/// <summary>The deck editor under real fingers: what they leave on the table is what the server keeps.</summary>
public sealed class DecksStop : Stop
{
    public override string Name => "decks";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters();
        Open(visitor);
        var editor = World.Find<DeckEditController>()!;
        visitor.Picture("open");

        // Sideways turns the page, and takes nothing along.
        var before = Deck(editor);
        var card = Cards(editor).Skip(6).First(static card => !card.isUse);
        visitor.Carry(card, PlaceOf(card) + new Vector2(-300, 20), rest: 0);
        Expect(!editor.isDirty && Cards(editor).All(shown => shown.dataIndex >= 2), "a swipe turns the page");
        visitor.Wait(1);

        // Upwards onto a full deck: nothing happens without a place below the finger.
        card = Cards(editor).First(static card => card is { isUse: false, skillMasterData.isCharacterSkill: false });
        visitor.Carry(card, PlaceOf(card) + new Vector2(30, 180), rest: 0);
        Expect(Deck(editor).SequenceEqual(before) && !editor.isDirty, "a full deck refuses a card");

        // Held over a place it takes it; its card goes back to the list.
        card = Cards(editor).Where(static card => card is { isUse: false, skillMasterData.isCharacterSkill: false }).MinBy(card => MathF.Abs(PlaceOf(card).X - PlaceOf(editor.deckSlots[3]).X))!;
        var (arriving, leaving) = (card.id, editor.deckSlots[3].id);
        visitor.Carry(card, PlaceOf(editor.deckSlots[3]), rest: 0.5f, () => visitor.Picture("carrying"));
        Expect(editor.deckSlots[3].id == arriving && Deck(editor).All(id => id != leaving), "the card takes the place");

        // Downwards leaves the deck, and the gap closes.
        var (first, last) = (editor.deckSlots[1].id, editor.deckSlots[7].id);
        visitor.Carry(editor.deckSlots[1], PlaceOf(editor.deckSlots[1]) + new Vector2(40, -290), rest: 0);
        Expect(Deck(editor).All(id => id != first) && editor.deckSlots[6].id == last && editor.deckSlots[7].param == null, "the deck closes its gap");
        visitor.Picture("gap");

        // A second of rest lifts a card, too; without a place below the finger it takes the free one.
        card = Cards(editor).First(static card => card is { isUse: false, skillMasterData.isCharacterSkill: false });
        var resting = PlaceOf(card);
        visitor.Host.Pointer.Down(0, resting.X, resting.Y);
        visitor.Wait(1.2f);
        Expect(editor.isDragging, "resting lifts the card");
        visitor.Host.Pointer.Up(0, resting.X, resting.Y);
        visitor.Wait(0.5f);
        Expect(!editor.isDragging && !card.isUse, "let go at its place it stays there");
        // Held for a moment it comes along sideways, too.
        visitor.Host.Pointer.Down(0, resting.X, resting.Y);
        visitor.Wait(0.4f);
        visitor.Host.Pointer.Move(0, resting.X + 90, resting.Y);
        visitor.Wait(0.1f);
        Expect(editor.isDragging, "a card that is held is carried");
        visitor.Host.Pointer.Move(0, resting.X, resting.Y);
        visitor.Wait(0.1f);
        visitor.Host.Pointer.Up(0, resting.X, resting.Y);
        visitor.Wait(0.5f);

        // So it does on a flat way that ends at the deck, whether it rises from the beginning or turns the page at first.
        visitor.Carry(card, PlaceOf(editor.deckSlots[7]), rest: 0);
        Expect(editor.deckSlots[7].id == card.id, "the free place is taken");
        visitor.Carry(editor.deckSlots[7], PlaceOf(editor.deckSlots[7]) + new Vector2(0, -290), rest: 0);
        card = Cards(editor).First(static card => card is { isUse: false, skillMasterData.isCharacterSkill: false });
        var (from, end) = (PlaceOf(card), PlaceOf(editor.deckSlots[5]));
        var taken = card.id;
        visitor.Host.Pointer.Down(0, from.X, from.Y);
        foreach (var place in (Vector2[])[from + new Vector2(40, 0), from + new Vector2(90, 4), end])
        {
            visitor.Host.Step();
            visitor.Host.Pointer.Move(0, place.X, place.Y);
        }
        visitor.Wait(0.1f);
        visitor.Host.Pointer.Up(0, end.X, end.Y);
        visitor.Wait(1.5f);
        Expect(editor.deckSlots[7].id == taken, "a swipe that leads to the deck carries the card");

        var kept = Deck(editor);
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => World.Find<CharaSkillDeckEditScene>() == null && Visitor.IsReady("DeckEditButton"), "back to the list");
        visitor.Wait(0.5f);
        visitor.Picture("list");
        Open(visitor);
        Expect(Deck(editor).Order().SequenceEqual(kept.Order()), "the deck is what was shown");

        // A card held over one of the list changes places with it.
        var (slot, other) = (editor.deckSlots[4], Cards(editor).Where(static card => card is { isUse: false, skillMasterData.isCharacterSkill: false }).MinBy(card => MathF.Abs(PlaceOf(card).X - PlaceOf(editor.deckSlots[4]).X))!);
        (arriving, leaving) = (other.id, slot.id);
        visitor.Carry(slot, PlaceOf(other), rest: 0.5f, () => visitor.Picture("exchange"));
        Expect(Deck(editor).Contains(arriving) && !Deck(editor).Contains(leaving), "two cards change places");

        // The page of a card: the deck is saved before, and a card taken off there is gone here.
        visitor.Tap(editor.deckSlots[2].Object);
        var page = visitor.Await<SkillCardDetailPopupScene>();
        Expect(!editor.isDirty, "the page opens on a saved deck");
        visitor.Wait(1);
        visitor.Picture("page");
        leaving = editor.deckSlots[2].id;
        visitor.Tap(page.Object.GetAllBelow<PlateButton>(inactive: false).First(static button => button.text == "はずす").Object);
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => World.Find<SkillCardDetailPopupScene>() == null && !ShieldObject.IsEnabled(ShieldObject.Type.Clear), "the page closes");
        Expect(!Deck(editor).Contains(leaving) && editor.deckSlots[7].param == null, "the card has left the deck");
        Expect(Visitor.IsSeen("NextPage"), "the pages can still be turned");

        visitor.Tap("DetachAllButton");
        visitor.Wait(1.5f);
        visitor.Picture("empty");

        // The hero's own card knows its place.
        card = Cards(editor).First(static card => card.skillMasterData?.isCharacterSkill == true);
        visitor.Carry(card, PlaceOf(card) + new Vector2(60, 180), rest: 0);
        Expect(editor.deckSlots[0].id == card.id, "the own card goes to the first place");
        visitor.Tap("RecommendButton");
        visitor.Wait(0.6f);
        visitor.Picture("dealing");
        visitor.Wait(2);
    }

    static void Open(Visitor visitor)
    {
        // The button of the first row.
        visitor.Tap(1000, 512);
        visitor.Await<CharaSkillDeckEditScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Wait(1);
    }

    static Vector2 PlaceOf(Component card) => PointerScript.PlaceOf(card.Object);

    static List<int> Deck(DeckEditController editor) => [.. editor.deckSlots.Select(static slot => slot.id)];

    static IEnumerable<DeckEditSkillCardListItem> Cards(DeckEditController editor) => editor.ListCards.Where(static card => PlaceOf(card).X is > 60 and < 1080).OrderBy(static card => card.dataIndex);

    static void Expect(bool isTrue, string what)
    {
        if (!isTrue) throw new TourException("not so: " + what);
    }
}
