/*
 * Holds the state of one side of a battle: its room values, score, chain gauge and characters. The
 * constructors fill the list through SetCharacters and Set, which replace it as a whole and sort
 * it. After that, pushed states change the existing characters, which are looked up by id. Update
 * takes a full room state, while UpdateTeamState and UpdateCharacters take its two halves. The
 * queries read the same list and mostly return lazy sequences, so they show the state at the time
 * they are enumerated.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>One side of the mirrored battle; its people stand in the order of their ids.</summary>
public sealed class BattleTeam
{
    public enum ArenaTeam { None = 0, A = 1, B = 2 }

    readonly List<BattleCoreCharacter> _characters = [];

    /// <summary>
    /// The characters must be in place before the burst requests are read, because
    /// UpdateBurstRequestState sets its flags on the characters in the list. A room without score
    /// info starts at 0.
    /// </summary>
    public BattleTeam(BattleRoomDetailedData other, ArenaTeam arenaTeam, bool hideGears)
    {
        (battleRoomId, roomName, factionId, orderSequence) = (other.battleRoomId, other.roomName, other.factionId, other.orderSequence);
        (knockOutCount, score, chainGauge, this.arenaTeam) = (other.knockOutCount, other.scoreInfo?.totalScore ?? 0, other.chainGauge, arenaTeam);
        SetCharacters(other.battleCharacters, hideGears);
        UpdateBurstRequestState(other.chainBurstRequestedUserIds);
    }

    /// <summary>
    /// Values not passed in keep their defaults: battleRoomId 0, score 0, chainGauge 0 and
    /// arenaTeam None.
    /// </summary>
    public BattleTeam(string roomName, Battle.OrderSequence orderSequence, int factionId, IEnumerable<BattleCharacterData> battleCharacters, bool hideGears)
    {
        (this.roomName, this.orderSequence, this.factionId) = (roomName, orderSequence, factionId);
        SetCharacters(battleCharacters, hideGears);
    }

    public BattleTeam(string roomName, Battle.OrderSequence orderSequence, int factionId, IEnumerable<QuestEnemyData> questEnemies)
    {
        (this.roomName, this.orderSequence, this.factionId) = (roomName, orderSequence, factionId);
        SetCharacters(questEnemies);
    }

    public string roomName { get; set; }
    public int factionId { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
    public long battleRoomId { get; set; }
    public int chainGauge { get; set; }
    /// <summary>Rivals that this side has knocked out.</summary>
    public int knockOutCount { get; set; }
    /// <summary>Decides when both have knocked out as many.</summary>
    public int score { get; set; }
    public ArenaTeam arenaTeam { get; set; }

    /// <summary>
    /// A gauge above the maximum counts as full too.
    /// </summary>
    public bool isChainGaugeFull => chainGauge >= MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX;

    public void SetCharacters(IEnumerable<BattleCharacterData> characters, bool hideGears) =>
        Set(characters.Select(data => new BattleCoreCharacter(data, this, hideGears)));

    public void SetCharacters(IEnumerable<QuestEnemyData> questEnemies) => Set(questEnemies.Select(data => new BattleCoreCharacter(data, this)));

    /// <summary>From a pushed state; people it does not name keep theirs.</summary>
    public void Update(BattleRoomCurrentStateData? other)
    {
        if (other == null) return;
        UpdateTeamState(other);
        // Ids that this team doesn't have are skipped, so a state never adds a character.
        foreach (var state in other.battleCharacters ?? []) Find(state.id)?.UpdateInPlace(state);
    }

    /// <summary>
    /// Gauge and knock-outs are overwritten, but a state without score info leaves the score as it
    /// was. Characters aren't touched apart from their burst request flags.
    /// </summary>
    public void UpdateTeamState(BattleRoomCurrentStateData? other)
    {
        if (other == null) return;
        (chainGauge, knockOutCount, score) = (other.chainGauge, other.knockOutCount, other.scoreInfo?.totalScore ?? score);
        UpdateBurstRequestState(other.chainBurstRequestedUserIds);
    }

    public void UpdateCharacters(IEnumerable<BattleCharacterCurrentStateData>? characters)
    {
        foreach (var state in characters ?? []) Find(state.id)?.Update(state);
    }

    public void UpdateCharacters(IEnumerable<QuestEnemyCurrentStateData>? characters)
    {
        foreach (var state in characters ?? []) Find(state.id)?.Update(state);
    }

    public void UpdateChainGauge(int value) => chainGauge = value;

    /// <summary>Who has asked for the chain burst in this order.</summary>
    public void UpdateBurstRequestState(IEnumerable<long>? requestedUserIds)
    {
        // The list is taken as complete, so active characters are cleared first and only the named
        // users are set again. If users 7 and 8 had asked and the new list holds only 8, the
        // active characters of 7 lose the flag. A null list clears the active ones and sets none.
        foreach (var character in GetActiveCharacters()) character.SetHasRequestedBurstInCurrentOrder(false);
        foreach (var userId in requestedUserIds ?? [])
            foreach (var character in FindByUserId(userId)) character.SetHasRequestedBurstInCurrentOrder(true);
    }

    public IEnumerable<BattleCoreCharacter> GetCharacters() => _characters;

    public IEnumerable<BattleCoreCharacter> GetActiveCharacters() => _characters.Where(character => character.IsActive());

    public bool ActiveCharacterExists() => _characters.Exists(character => character.IsActive());

    public BattleCoreCharacter? Find(long battleCharacterId)
    {
        foreach (var character in _characters)
            if (character.id == battleCharacterId) return character;
        return null;
    }

    /// <summary>
    /// Only active characters count as standing on a square; one that has left play may still hold
    /// the same coordinates.
    /// </summary>
    public BattleCoreCharacter? FindByPosition(int x, int y)
    {
        foreach (var character in _characters)
            if (character.IsActive() && character.position.x == x && character.position.y == y) return character;
        return null;
    }

    public IEnumerable<BattleCoreCharacter> FindCharactersByUserId(long userId) => FindByUserId(userId);

    public IEnumerable<BattleCoreCharacter> FindByUserId(long userId) => _characters.Where(character => character.userId == userId);

    public IEnumerable<BattleCoreCharacter> FindWaitingByUserId(long userId) => FindByUserId(userId).Where(character => character.status == BattleCharacter.Status.Waiting);

    public bool ContainsUserId(long userId) => _characters.Exists(character => character.userId == userId);

    /// <summary>
    /// Characters without a user are left out, and a user with several characters appears once.
    /// </summary>
    public List<long> MakeUserIdList() => _characters.Where(character => character.userId != null).Select(character => character.userId!.Value).Distinct().ToList();

    /// <summary>Whom a player is playing: his active leader, else the first active one, else the one who fell last.</summary>
    public BattleCoreCharacter? FindRecentUsedByUser(long userId)
    {
        // Waiting characters are passed over, so a user who has no others gets null.
        BattleCoreCharacter? candidate = null;
        foreach (var character in FindByUserId(userId))
            if (character.status != BattleCharacter.Status.Waiting && (candidate == null || IsMoreRecent(character, candidate))) candidate = character;
        return candidate;
    }

    public IEnumerable<BattleCoreCharacter> FindRecentUsedForEachUser() => FindRecentUsedForEachUser(MakeUserIdList());

    /// <summary>
    /// Users for whom nobody was found drop out, so the result can be shorter than the id list.
    /// </summary>
    public IEnumerable<BattleCoreCharacter> FindRecentUsedForEachUser(IEnumerable<long> userIdList) => userIdList.Select(FindRecentUsedByUser).OfType<BattleCoreCharacter>();

    /// <summary>
    /// An active candidate yields only to an active leader. A fallen one yields to any active
    /// character, or to one who fell later. With A fallen at second 50, B at second 20 and C
    /// active, A beats B and then C beats A. On equal times the earlier in the list stays.
    /// </summary>
    static bool IsMoreRecent(BattleCoreCharacter later, BattleCoreCharacter candidate)
    {
        if (candidate.IsActive()) return later.IsActive() && later.isLeader == true;
        if (later.IsActive() || candidate.knockedOutAt == null) return true;
        return later.knockedOutAt > candidate.knockedOutAt;
    }

    void Set(IEnumerable<BattleCoreCharacter> characters)
    {
        // The callers pass a lazy sequence, so the new characters are constructed while AddRange
        // runs. Sorting comes last, since lookups that return the first match depend on the order.
        _characters.Clear();
        _characters.AddRange(characters);
        _characters.Sort();
    }
}
