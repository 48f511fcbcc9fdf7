using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How a battle opens, from its preparation until the first order may come.</summary>
public sealed partial class BattleOverlay
{
    const float CurtainWidth = 1356, CurtainHeight = 852, CurtainDuration = 0.2f;

    BattlePveStart? _pveStart;
    BattleGvgStart? _gvgStart;

    /// <summary>While a conversation stands before the opening.</summary>
    BattleTutorialWindow? _tutorialWindow;

    public void PrepareStartMessage(BattleLogic logic, BattleTutorialWindow? tutorialWindow)
    {
        if (logic.battleType == Battle.Type.Gvg)
        {
            Obtain(ref _gvgStart, _gvgAssetWindow?.gvgStartTemplate, safeAreaCanvas.Object).Prefetch();
            _gvgStart!.Object.Active = false;
            return;
        }
        Obtain(ref _pveStart, _pveAssetWindow?.pveStartTemplate, FullScreen).Setup(emblemHolder.friend110, emblemHolder.enemy500, logic);
        _pveStart!.Object.Active = false;
        if (tutorialWindow == null || !BattleTutorialManager.IsTutorial(logic.questId, BattleTutorialManager.Scenario.First, BattleTutorialManager.Episode.First)) return;
        _tutorialWindow = tutorialWindow;
        tutorialWindow.SetupConversation(PlayPveStart);
    }

    public bool IsPreparedStartMessage() => _gvgStart != null || _pveStart != null;

    public void PlayStartMessage(BattleLogic logic)
    {
        if (logic.battleType == Battle.Type.Gvg) PlayGvgStart(logic);
        else if (_tutorialWindow != null) _tutorialWindow.PlayConversation();
        else PlayPveStart();
    }

    public void PlayPveStart()
    {
        if (_pveStart == null) return;
        _pveStart.Object.Active = true;
        _pveStart.Show();
    }

    /// <summary>Ask only after <see cref="PlayStartMessage"/>: what does not play any more is taken away.</summary>
    public bool IsStartMessagePlaying()
    {
        var isPlaying = _gvgStart is { Object.ActiveInHierarchy: true } ? _gvgStart.isPlaying
            : _pveStart is { Object.ActiveInHierarchy: true } ? _pveStart.isPlaying
            : _tutorialWindow != null;
        if (!isPlaying) DestroyStartMessage();
        return isPlaying;
    }

    public void DestroyStartMessage()
    {
        if (_gvgStart != null)
        {
            disappearEffect.WidthTo(0, CurtainDuration).OnComplete(() => disappearEffect.Object.Active = false);
            Remove(ref _gvgStart);
        }
        Remove(ref _pveStart);
        _tutorialWindow = null;
    }

    void PlayGvgStart(BattleLogic logic)
    {
        disappearEffect.SizeDelta = new(CurtainWidth, CurtainHeight);
        disappearEffect.Object.Active = true;
        _gvgStart!.Object.Active = true;
        var (friends, enemies) = (logic.friendTeam!, logic.enemyTeam!);
        _gvgStart.Play(emblemHolder.friend500, emblemHolder.enemy500, logic, friends.factionId, enemies.factionId, friends.arenaTeam,
            friends.orderSequence == Battle.OrderSequence.First, logic.isChallenge);
    }
}
