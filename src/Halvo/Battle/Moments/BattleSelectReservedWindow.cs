using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleSelectReservedWindow
{
    public void OnCharacterSelect(BattleCoreCharacter character) { }
}
