using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Names the one who is choosing his next character.</summary>
public sealed partial class BattleReservedCharacterWaiting : Component, IUiComponent, IPerFrameUpdatableComponent
{
    public SceneObject sceneObject => Object;
    public bool IsDisposed { get; private set; }
    public void Setup() { }
    public void SetKnockedOutList(IEnumerable<BattleCoreCharacter> knockedOutBattleCharacters) { }
    public void Show(DateTime endTime, BattleLogic logic) { }
    public void NotifyReplacement(BattleCoreCharacter? newCharacter, BattleLogic logic) { }
    public void Hide() { }
    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;
}
