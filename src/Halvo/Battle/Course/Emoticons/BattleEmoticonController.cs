using Halvo.BattleCore;

namespace Halvo;

/// <summary>Sends what the player shows the others, and shows what they send.</summary>
public sealed class BattleEmoticonController(BattleGameMaster gameMaster) : IPerFrameUpdatable
{
    BattleGameMaster? _gameMaster = gameMaster;

    public BattleCoreCharacter? sender { get; set; }

    public bool IsDisposed => _gameMaster == null;

    public EmoticonType CreateType(string name) => default;

    public void Send(string name) { }

    public void Receive(BattleCoreCharacter? sender, EmoticonType type) { }

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => (_gameMaster, sender) = (null, null);
}
