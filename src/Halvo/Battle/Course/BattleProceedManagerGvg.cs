using System;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A battle between players.</summary>
public sealed partial class BattleProceedManagerGvg : BattleProceedManager
{
    public BattleProceedManagerGvg(long battleId, Battle.BattleStatus battleStatus, BattleScene.GvgType gvgType, DateTime? initPosCanBeSetUntil, BattleScene battleScene) : base(battleScene) { }

    public override BattleLogic logic => null!;

    /// <summary>The players stay together: the connection is kept when the battle closes.</summary>
    public void AcceptRematch() { }

    public void RequestChangeScene<T>(object? sceneParam) where T : SceneRootBase
    {
        if (!IsDisposed) battleScene.RequestChangeScene<T>(sceneParam);
    }
}
