namespace Halvo;

public interface IBattlePauseState
{
    bool IsPaused();

    /// <summary>By the player himself, who reads a menu or a card.</summary>
    bool IsUserPaused();
}
