using Engine;

namespace Halvo;

/// <summary>Asks where the next character enters the board.</summary>
public sealed partial class BattleReservedCharacterLocating : Component, IUiComponent, IPerFrameUpdatableComponent
{
    public SceneObject sceneObject => Object;
    public bool IsDisposed { get; private set; }
    public bool shown => false;
    public void Setup(BattleSelectReservedWindow window, BattleGameMaster gameMaster) { }
    public void Show() { }
    public void UpdateTiles() { }
    public void Hide() { }
    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;
}
