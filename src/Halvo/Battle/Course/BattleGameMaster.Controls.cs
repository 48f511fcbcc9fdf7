namespace Halvo;

/// <summary>What the player's controls ask of the other windows goes through here.</summary>
public sealed partial class BattleGameMaster : IBattleControlsMaster
{
    IOverAvatarUiLocator? IBattleControlsMaster.emoticonMenu => emoticonMenuWindow?.menu;

    void IBattleControlsMaster.SendEmoticon(string name) => emoticonController?.Send(name);

    void IBattleControlsMaster.OnReserveTileClick(int x, int y) => overlay.selectReservedWindow.OnTileClick(x, y);
}
