using System;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Who comes in for the player's own fallen character.</summary>
public sealed partial class BattleReservedCharacterSelection : Component, IUiComponent, IPerFrameUpdatableComponent
{
    public SceneObject sceneObject => Object;
    public bool IsDisposed { get; private set; }
    public void Setup(BattleSelectReservedWindow window, BattleLogic logic, BattleGamePlayer player, float canvasScale) { }
    public void Show(DateTime endTime) { }
    public void Hide() { }
    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;
}
