namespace Ardun.Scene;

/// <summary>Draws its own group into the developer overlay.</summary>
public interface ISceneHud
{
    void OnHUD();
}
