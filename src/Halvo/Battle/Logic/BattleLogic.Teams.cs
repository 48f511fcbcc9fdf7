/*
 * Answers who is in the battle, on which side and on which cell, by asking the two teams in turn.
 * Before Setup and after Dispose there are no teams, so searches across them find nothing instead
 * of failing. Sides are told apart by order sequence, and the own side is found through the
 * player's character or, until that is set, through the user id. Methods that speak of friends,
 * enemies or the player himself need that side to exist.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>Who stands where and belongs to whom. Lists are read when they are walked.</summary>
public abstract partial class BattleLogic
{
    public IEnumerable<BattleTeam> teams => _teams ?? GetEmptyTeams();

    public static IEnumerable<BattleTeam> GetEmptyTeams() => [];

    /// <summary>
    /// The search by user id is what lets SetMyCharacter work, as it needs the own team before
    /// there is a character. Dispose does not clear myCharacter, so this still answers afterwards,
    /// while enemyTeam gives null.
    /// </summary>
    public BattleTeam? friendTeam => myCharacter?.team ?? teams.FirstOrDefault(team => team.ContainsUserId(myUserId));

    public BattleTeam? enemyTeam => myCharacter is { } me
        ? FindTeamByOrderSequence(FlipOrderSequence(me.team.orderSequence)) : teams.FirstOrDefault(team => !team.ContainsUserId(myUserId));

    /// <summary>
    /// Any value besides First and Second gives the unset marker rather than an exception.
    /// </summary>
    public static Battle.OrderSequence FlipOrderSequence(Battle.OrderSequence value) => value switch
    {
        Battle.OrderSequence.First => Battle.OrderSequence.Second,
        Battle.OrderSequence.Second => Battle.OrderSequence.First,
        _ => (Battle.OrderSequence)BattleUtil.UnsetCell,
    };

    public BattleTeam? FindTeamByOrderSequence(Battle.OrderSequence orderSequence) => teams.FirstOrDefault(team => team.orderSequence == orderSequence);

    public BattleTeam? FindTeamByCharactersId(long id) => teams.FirstOrDefault(team => team.Find(id) != null);

    public Battle.OrderSequence GetMyOrderSequence() => friendTeam!.orderSequence;

    /// <summary>
    /// Needs the own team; it says only whose order it is, not whether its time is running.
    /// IsInMyOrderTime checks both.
    /// </summary>
    public bool IsMyOrder() => currentOrderSequence == GetMyOrderSequence();

    public BattleCoreCharacter? FindCharacter(long battleCharacterId)
    {
        // Asks the teams in the order Setup stored them, team1 before team0, and stops at the
        // first match.
        foreach (var team in _teams ?? [])
            if (team.Find(battleCharacterId) is { } character) return character;
        return null;
    }

    /// <summary>An unknown id gives an absent entry at its place.</summary>
    public IEnumerable<BattleCoreCharacter?> FindCharacters(IEnumerable<long>? battleCharacterIdSet) => (battleCharacterIdSet ?? []).Select(FindCharacter);

    public IEnumerable<BattleCoreCharacter> characters => teams.SelectMany(team => team.GetCharacters());

    public IEnumerable<BattleCoreCharacter> GetActiveCharacters() => teams.SelectMany(team => team.GetActiveCharacters());

    /// <summary>
    /// At most one character is returned; if both teams have somebody on the cell, the team stored
    /// first wins.
    /// </summary>
    public BattleCoreCharacter? FindCharacterByPosition(int x, int y)
    {
        foreach (var team in _teams ?? [])
            if (team.FindByPosition(x, y) is { } character) return character;
        return null;
    }

    public BattleCoreCharacter? FindCharacterByPosition(IntVector2 position) => FindCharacterByPosition(position.x, position.y);

    public bool CharacterExistsByPosition(int x, int y) => FindCharacterByPosition(x, y) != null;

    public bool CharacterExistsByPosition(IntVector2 position) => FindCharacterByPosition(position) != null;

    public IEnumerable<BattleCoreCharacter> bosses => enemyTeam!.GetCharacters().Where(character => character.IsBoss());

    public bool BossExists() => bosses.Any();

    /// <summary>
    /// Unlike BossExists, this leaves out bosses that are no longer among the active characters.
    /// </summary>
    public bool ActiveBossExists() => enemyTeam!.GetActiveCharacters().Any(character => character.IsBoss());

    public bool ActiveCharacterExists(long userId) => teams.Any(team => team.FindCharactersByUserId(userId).Any(character => character.IsActive()));

    public IEnumerable<BattleCoreCharacter> FindWaitingByUserId(long userId) => teams.SelectMany(team => team.FindWaitingByUserId(userId));

    /// <summary>
    /// Teams are asked one by one only until one of them knows a character of this user; null if
    /// none does.
    /// </summary>
    public BattleCoreCharacter? FindRecentUsedByUser(long userId) => teams.Select(team => team.FindRecentUsedByUser(userId)).FirstOrDefault(character => character != null);

    public IEnumerable<BattleCoreCharacter> FindRecentUsedForEachUser() => teams.SelectMany(team => team.FindRecentUsedForEachUser());

    /// <summary>
    /// Takes the user ids of the own team, drops the player's and lets the team pick one recent
    /// character for each that remains.
    /// </summary>
    public IEnumerable<BattleCoreCharacter> FindRecentUsedForEachFriendUserExceptMe() =>
        friendTeam!.FindRecentUsedForEachUser(friendTeam.MakeUserIdList().Where(userId => userId != myUserId));

    /// <summary>
    /// Compares ids, not references, and needs SetMyCharacter to have run.
    /// </summary>
    public bool IsSelf(BattleCoreCharacter character) => character.id == myCharacter!.id;

    /// <summary>
    /// The player's own character counts as an ally too; use IsAllyExceptMe to leave it out.
    /// </summary>
    public bool IsAlly(BattleCoreCharacter character) => character.team.orderSequence == friendTeam!.orderSequence;

    public bool IsAllyExceptMe(BattleCoreCharacter character) => IsAlly(character) && !IsSelf(character);

    public IEnumerable<BattleCoreCharacter> GetFriendsExceptMe() => friendTeam!.GetCharacters().Where(character => !IsSelf(character));

    public IEnumerable<BattleCoreCharacter> GetActiveFriendsExceptMe() => friendTeam!.GetActiveCharacters().Where(character => !IsSelf(character));

    /// <summary>
    /// Without an exception given, the player's character takes its place. It has been filtered out
    /// already, so then nobody else is dropped.
    /// </summary>
    public IEnumerable<BattleCoreCharacter> GetActiveFriendsExceptMeAnd(BattleCoreCharacter? except) =>
        GetActiveFriendsExceptMe().Where(character => character.id != (except ?? myCharacter!).id);

    /// <summary>
    /// Three filters in a row: not the player, not the given one, and a dummy user.
    /// </summary>
    public IEnumerable<BattleCoreCharacter> GetActiveDummyUserFriendsExcept(BattleCoreCharacter? except) =>
        GetActiveFriendsExceptMeAnd(except).Where(character => character.isDummyUser);

    /// <summary>
    /// Implemented explicitly because the interface wants another return type than the public
    /// method of the same name.
    /// </summary>
    IBattleCharacterState? IBattleBoard.FindCharacterByPosition(int x, int y) => FindCharacterByPosition(x, y);

    IReadOnlyList<IBattleCharacterState> IBattleBoard.GetActiveCharacters()
    {
        // One list is reused for every call. The result holds only until the next call, which
        // refills it, so copy it to keep it, and do not call this again while walking it: changing
        // a list ends its enumeration with an exception.
        _boardCharacters.Clear();
        _boardCharacters.AddRange(GetActiveCharacters());
        return _boardCharacters;
    }
}
