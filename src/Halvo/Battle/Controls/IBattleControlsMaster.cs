namespace Halvo;

/// <summary>The running battle as the player's controls see it. Tests have one that writes down what it is asked.</summary>
public interface IBattleControlsMaster : IBattleGameMaster
{
    BattleActionButtonWindow actionButtonWindow { get; }

    /// <summary>Where the player's own words appear while he has no figure on the board.</summary>
    IOverAvatarUiLocator? emoticonMenu { get; }

    /// <summary>The own figure walks there at once, whatever the server will say.</summary>
    void PreMove(int x, int y, bool isCancelling);

    void SetPause(BattleGameMaster.PauseSlot slot, bool paused);

    void SendEmoticon(string name);

    /// <summary>A cell for the next character, while one is being chosen.</summary>
    void OnReserveTileClick(int x, int y);
}
