using System;
using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

public class MoveActionData : IComparable<MoveActionData>
{
    [PackedKey(1)] public long battleCharacterId { get; set; }
    [PackedKey(2)] public long actionNumber { get; set; }
    [PackedKey(3)] public List<long> actionNumbers { get; set; }  // these must be applied before this one
    [PackedKey(4)] public List<string> releasedEffectDescriptions { get; set; }
    [PackedKey(5)] public PointData moveFrom { get; set; }
    [PackedKey(6)] public PointData moveTo { get; set; }
    [PackedKey(7)] public int lastMovedSecond { get; set; }
    [PackedKey(8)] public List<long> cutInBattleCharacterIds { get; set; }
    [PackedKey(9)] public BurnEffectData? burnEffect { get; set; }
    [JsonIgnore] public bool isPreMove { get; set; }  // local: predicted, not yet confirmed by the server
    [JsonIgnore] public bool isCancelling { get; set; }  // local: takes back a move that the server refused

    /// <summary>The player's own move before the server has answered; its number is below 0.</summary>
    public static MoveActionData CreatePreMove(long battleCharacterId, long actionNumber, int fromX, int fromY, int toX, int toY, bool isCancelling) => new()
    {
        battleCharacterId = battleCharacterId,
        actionNumber = actionNumber,
        actionNumbers = [],
        moveFrom = new PointData(fromX, fromY),
        moveTo = new PointData(toX, toY),
        isPreMove = true,
        isCancelling = isCancelling,
    };

    public int CompareTo(MoveActionData? other) => other is null ? 1 : actionNumber.CompareTo(other.actionNumber);
}
