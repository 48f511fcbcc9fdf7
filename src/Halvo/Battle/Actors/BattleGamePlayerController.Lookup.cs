using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who is who. Lists are read when they are walked.</summary>
public sealed partial class BattleGamePlayerController
{
    public PlayerList players => new(_players);

    public IEnumerable<BattleGamePlayer> actives => players.Where(player => player.character.status == BattleCharacter.Status.Active);

    public IEnumerable<BattleGamePlayer> friends => players.Where(player => _logic!.IsAlly(player.character));

    public IEnumerable<BattleGamePlayer> friendsExceptMe => players.Where(player => _logic!.IsAllyExceptMe(player.character));

    public IEnumerable<BattleGamePlayer> activeFriendsExceptMe => actives.Where(player => _logic!.IsAllyExceptMe(player.character));

    public IEnumerable<BattleGamePlayer> enemies => players.Where(player => !_logic!.IsAlly(player.character));

    public IEnumerable<BattleGamePlayer> bosses => enemies.Where(player => player.character.IsBoss());

    public BattleGamePlayer? Find(long battleCharacterId)
    {
        foreach (var player in players)
            if (player.character.id == battleCharacterId) return player;
        return null;
    }

    public BattleGamePlayer? FindFirstByUserId(long userId)
    {
        foreach (var player in players)
            if (player.character.userId == userId) return player;
        return null;
    }

    /// <summary>Who is seen standing on a cell.</summary>
    public BattleGamePlayer? FindByViewPosition(int x, int y)
    {
        foreach (var player in players)
            if (!player.isKnockedOutInView && player.viewPosition == new IntVector2(x, y)) return player;
        return null;
    }

    public BattleGamePlayer? FindByViewPosition(PointData point) => FindByViewPosition(point.x, point.y);

    /// <summary>Walks those who are there now, without garbage.</summary>
    public readonly struct PlayerList(List<BattleGamePlayer?> all) : IEnumerable<BattleGamePlayer>
    {
        public Enumerator GetEnumerator() => new(all);

        IEnumerator<BattleGamePlayer> IEnumerable<BattleGamePlayer>.GetEnumerator() => GetEnumerator();

        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
    }

    public struct Enumerator(List<BattleGamePlayer?> all) : IEnumerator<BattleGamePlayer>
    {
        int _index = -1;

        public readonly BattleGamePlayer Current => all[_index]!;

        readonly object System.Collections.IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (++_index < all.Count)
                if (!all[_index].IsGone()) return true;
            return false;
        }

        public void Reset() => _index = -1;

        public readonly void Dispose() { }
    }
}
