namespace Halvo;

/// <summary>A screen that shows the player's stones, which have changed in a window above it.</summary>
public interface IStonePurchaseableScene
{
    void OnStonePurchased();
}
