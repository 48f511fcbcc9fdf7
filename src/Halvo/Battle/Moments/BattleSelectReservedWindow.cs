using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleSelectReservedWindow
{
    public void OnCharacterSelect(BattleCoreCharacter character) { }

    public bool IsLocatingShown() => false;

    public void UpdateLocatingTiles() { }

    public void NotifyReplacement(BattleCoreCharacter newCharacter) { }
}
