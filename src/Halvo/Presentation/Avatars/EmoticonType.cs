using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A feeling that somebody shows: one that players send each other, or one of the game's own.</summary>
public readonly struct EmoticonType : IEquatable<EmoticonType>
{
    public enum Category { MultiPlayer = 0, Internal = 1, None = 2 }

    public enum MultiPlayerId { Invalid = 0, Yoroshiku = 1, Nice = 2, Gomenne = 3, Yabai = 4, ComeOn = 5, Chance = 6, Otsukare = 7, Arigatou = 8, Unknown = 9 }

    public enum InternalId { Invalid = 0, Burst = 1, NavigationReaction = 2, Finish = 3, EndOrder = 4, Unknown = 5 }

    /// <summary>Of a name that nobody knows.</summary>
    public const int INVALID_ID = -int.MaxValue;

    static readonly string[] _multiPlayerNames = ["(不正値)", "よろしく！", "ナイス", "ごめんね", "ヤバい！", "カモン！", "チャンス！", "お疲れ様！", "ありがとう"];
    static readonly string[] _internalNames = ["(不正値)", "Burst", "OK", "FINISH!", "ターン終了"];

    /// <summary>A type of the server that has no name here counts as invalid, whoever sent it.</summary>
    public EmoticonType(Category category, int id)
    {
        var names = category switch { Category.MultiPlayer => _multiPlayerNames, Category.Internal => _internalNames, _ => null };
        (this.category, this.id) = (category, id);
        name = names == null ? "[None]" : names[id > 0 && id < names.Length ? id : 0];
    }

    public EmoticonType(MultiPlayerId id) : this(Category.MultiPlayer, (int)id) { }

    public EmoticonType(InternalId id) : this(Category.Internal, (int)id) { }

    /// <param name="name">As the menu shows it.</param>
    public EmoticonType(string? name)
    {
        var (one, other) = name == null ? (0, 0) : (Array.IndexOf(_multiPlayerNames, name, 1), Array.IndexOf(_internalNames, name, 1));
        if (one <= 0 && other <= 0 && name != null) DebugUtil.LogError("Unknown Emoticon Name: " + name);
        this = one > 0 ? new EmoticonType(Category.MultiPlayer, one) : other > 0 ? new EmoticonType(Category.Internal, other) : new EmoticonType(Category.None, name == null ? 0 : INVALID_ID);
    }

    public Category category { get; }

    public int id { get; }

    public string name { get; }

    public static EmoticonType none => new(Category.None, 0);

    /// <summary>While a battle runs there is neither time for a chance nor for goodbyes.</summary>
    public static IEnumerable<EmoticonType> multiPlayerTypesForBattle => multiPlayerTypesForNonBattle.Where(static type => type.multiPlayerId is not (MultiPlayerId.Chance or MultiPlayerId.Otsukare));

    public static IEnumerable<EmoticonType> multiPlayerTypesForNonBattle => Enumerable.Range(1, _multiPlayerNames.Length - 1).Select(static id => new EmoticonType(Category.MultiPlayer, id));

    public MultiPlayerId multiPlayerId => category == Category.MultiPlayer ? (MultiPlayerId)id : MultiPlayerId.Invalid;

    public InternalId internalId => category == Category.Internal ? (InternalId)id : InternalId.Invalid;

    /// <summary>What others answer to it.</summary>
    public BattleCharacter.ReactionTriggerType reactionTriggerType => multiPlayerId switch
    {
        MultiPlayerId.Yoroshiku => BattleCharacter.ReactionTriggerType.EmoteMeet,
        MultiPlayerId.Nice => BattleCharacter.ReactionTriggerType.EmoteNice,
        MultiPlayerId.Gomenne => BattleCharacter.ReactionTriggerType.EmoteExcuse,
        MultiPlayerId.Yabai => BattleCharacter.ReactionTriggerType.EmoteHelp,
        MultiPlayerId.ComeOn => BattleCharacter.ReactionTriggerType.EmoteComeOn,
        MultiPlayerId.Chance => BattleCharacter.ReactionTriggerType.EmoteChance,
        MultiPlayerId.Otsukare => BattleCharacter.ReactionTriggerType.EmoteGoodGame,
        MultiPlayerId.Arigatou => BattleCharacter.ReactionTriggerType.EmoteThankYou,
        _ => internalId == InternalId.Burst ? BattleCharacter.ReactionTriggerType.BurstCall : BattleCharacter.ReactionTriggerType.None,
    };

    public static bool operator ==(EmoticonType one, EmoticonType other) => one.Equals(other);

    public static bool operator !=(EmoticonType one, EmoticonType other) => !one.Equals(other);

    public bool Equals(EmoticonType other) => category == other.category && id == other.id;

    public override bool Equals(object? obj) => obj is EmoticonType other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(category, id);

    public override string ToString() => name;
}
