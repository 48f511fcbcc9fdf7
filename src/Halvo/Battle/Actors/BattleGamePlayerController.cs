using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>All actors of a battle. They keep their places in the list, whomever they play.</summary>
public sealed partial class BattleGamePlayerController(BattleGamePlayer template, SceneObject playerRoot) : IPerFrameUpdatable
{
    /// <summary>An entry is empty until its actor shows somebody.</summary>
    readonly List<BattleGamePlayer?> _players = [];

    BattleGamePlayer? _template = template;
    BattleLogic? _logic;

    public bool IsDisposed => _template == null;

    public void SetLogic(BattleLogic logic) => _logic = logic;

    /// <summary>An actor for everybody who is on the board now. Those who fell make room for the new.</summary>
    public IEnumerator CoRefresh(IBattleGameMaster gameMaster)
    {
        // Each one taken has his new part at once, and is not found for the next one.
        var steps = ExtractCharactersForRefresh(gameMaster.logic).ToList()
            .ConvertAll(character => (Find(character.id) ?? FindReusable(character))?.CoSetCharacter(character) ?? CoAdd(gameMaster, character));
        return UserCoroutine.CoWait(steps);
    }

    public IEnumerator CoWaitMove()
    {
        foreach (var player in players)
            while (!player.IsGone() && player.IsMoving()) yield return null;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        UpdatePointing(deltaTime);
        UpdateWays();
        foreach (var player in players)
        {
            player.UpdatePerFrame(deltaTime);
            if (_logic is { } logic && logic.IsSelf(player.character))
                player.UpdateMoveState(logic.IsMyOrder() ? player.character.GetMoveGaugeRatio(logic.secondsSinceOrderStart) : 1);
        }
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        foreach (var player in players.ToList())
        {
            player.Dispose();
            player.Object.Destroy();
        }
        _players.Clear();
        (_template, _logic) = (null, null);
    }

    /// <summary>Everybody on the board, and of each user who has nobody there the one he used last.</summary>
    static IEnumerable<BattleCoreCharacter> ExtractCharactersForRefresh(BattleLogic logic)
    {
        var absent = logic.characters.Where(character => character.userId != null).Select(character => character.userId!.Value).Distinct().ToList();
        foreach (var character in logic.GetActiveCharacters())
        {
            if (character.userId is { } userId) absent.Remove(userId);
            yield return character;
        }
        foreach (var userId in absent)
            if (logic.FindRecentUsedByUser(userId) is { } character) yield return character;
    }

    /// <summary>A user's actors are for his own people; those of nobody are for all.</summary>
    BattleGamePlayer? FindReusable(BattleCoreCharacter newCharacter) => players.FirstOrDefault(player => player.isKnockedOut
        && (player.character.userId == null || newCharacter.userId != null && player.character.userId == newCharacter.userId));

    IEnumerator CoAdd(IBattleGameMaster gameMaster, BattleCoreCharacter character)
    {
        var place = _players.Count;
        _players.Add(null);
        var player = SceneObject.Instantiate(_template!, playerRoot);
        player.Setup(gameMaster);
        yield return player.CoSetCharacter(character);
        if (!IsDisposed) _players[place] = player;
        else
        {
            player.Dispose();
            player.Object.Destroy();
        }
    }
}
