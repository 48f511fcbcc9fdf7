using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleSelectReservedWindow
{
    public bool IsLocatingShown() => false;

    public void UpdateLocatingTiles() { }

    public void NotifyReplacement(BattleCoreCharacter newCharacter) { }
}
