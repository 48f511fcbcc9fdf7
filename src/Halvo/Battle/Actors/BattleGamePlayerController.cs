using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All actors of a battle.</summary>
public sealed partial class BattleGamePlayerController(BattleGamePlayer template, SceneObject playerRoot) : IPerFrameUpdatable
{
    BattleGamePlayer? _template = template;
    SceneObject? _playerRoot = playerRoot;
    BattleLogic? _logic;

    public IEnumerable<BattleGamePlayer> players => [];
    public IEnumerable<BattleGamePlayer> actives => [];
    public IEnumerable<BattleGamePlayer> friends => [];
    public IEnumerable<BattleGamePlayer> friendsExceptMe => [];
    public IEnumerable<BattleGamePlayer> activeFriendsExceptMe => [];
    public IEnumerable<BattleGamePlayer> enemies => [];
    public IEnumerable<BattleGamePlayer> bosses => [];

    public bool IsDisposed => _template == null;

    public void SetLogic(BattleLogic logic) => _logic = logic;

    public IEnumerator CoRefresh(IBattleGameMaster gameMaster) { yield break; }

    public IEnumerator CoWaitMove() { yield break; }

    public BattleGamePlayer? Find(long battleCharacterId) => null;
    public BattleGamePlayer? FindFirstByUserId(long userId) => null;
    public BattleGamePlayer? FindByViewPosition(int x, int y) => null;
    public BattleGamePlayer? FindByViewPosition(PointData point) => FindByViewPosition(point.x, point.y);

    public void SetAllAvatarTimeScale(float timeScale) { }
    public void UpdateSkillEffectIcons() { }
    public void OnDidOrderStart(Battle.OrderSequence orderSequence) { }
    public void HideInvokeButtons() { }
    public void HideAdditionalAttackDisplay() { }
    public void HideRangeBlockBalloons() { }
    public void RemoveOverwriteColorForRangeView() { }
    public void AppearImmediatelyAll() { }
    public void OnHighlight() { }
    public void OnUnhighlight() { }
    public void TurnIfNoEnemySeen(bool xFlipped) { }

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => (_template, _playerRoot, _logic) = (null, null, null);
}
