using System;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Sends what the player shows the others, and shows what they send.</summary>
public sealed class BattleEmoticonController(BattleGameMaster gameMaster) : IPerFrameUpdatable
{
    /// <summary>Whoever taps faster talks to himself.</summary>
    const float SendMinInterval = 1;

    BattleGameMaster? _gameMaster = gameMaster;
    DateTime _lastSendTime = SyncTime.epoch;
    bool _sending;

    /// <summary>Over whom the player's own feelings are shown.</summary>
    public BattleCoreCharacter? sender { get; set; }

    public bool IsDisposed => _gameMaster == null;

    public static EmoticonType CreateType(string name) => new(name);

    /// <summary>What the player chose shows at once, whether it is sent or not.</summary>
    public void Send(string name)
    {
        if (_gameMaster is not { } master) return;
        var type = CreateType(name);
        if (master.logic.battleType == Battle.Type.Gvg && !_sending && SyncTime.SecondsSince(_lastSendTime) > SendMinInterval) Send(type);
        Receive(sender, type);
    }

    public void Receive(BattleCoreCharacter? sender, EmoticonType type)
    {
        if (sender != null && _gameMaster?.playerController.Find(sender.id) is { } player) _gameMaster.PlayEmoticon(player, type);
    }

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => (_gameMaster, sender) = (null, null);

    public void Send(EmoticonType type)
    {
        if (_gameMaster?.logic is not { } logic) return;
        DebugUtil.Assert(type.category != EmoticonType.Category.None, $"Invalid Emoticon Category. : {type.category}");
        if (type.category == EmoticonType.Category.None) return;
        _sending = true;
        (type.category == EmoticonType.Category.MultiPlayer ? logic.SendEmoticonPublic(type.id) : logic.SendEmoticonPrivate(type.id)).OnCompleted(call =>
        {
            (_sending, _lastSendTime) = (false, SyncTime.now);
            // The others have not seen it, though it stands over the sender.
            if (!call.Success) _gameMaster?.AddSkillMessage("届かなかった：ひとこと");
        });
    }
}
