using Halvo;
using Tour.Stops.Home;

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
    }
}
