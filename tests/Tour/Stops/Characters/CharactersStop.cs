namespace Tour.Stops.Characters;

/// <summary>The list of the characters, in both of its modes.</summary>
public sealed class CharactersStop : Stop
{
    public override string Name => "characters";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters();
        visitor.Picture("cards");
        visitor.Tap("ModeButton");
        visitor.Wait(0.15f);
        visitor.Picture("changing");
        visitor.Wait(2);
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("CharacterButton"), "home");
        visitor.Wait(1);
        visitor.Tap("CharacterButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list, from the home");
        visitor.Wait(1);
    }
}
