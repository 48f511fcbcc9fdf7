using System;
using System.Collections;
using System.Collections.Generic;
using Ardun.Assets;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Turns, bursts, bosses, and how a quest ends.</summary>
public sealed partial class BattleOverlay
{
    BattleInterTurnMessage? _interTurnMessage;
    BattleBurstCutIn? _burstCutIn;
    BattleBossAppearMessage? _bossAppearMessage;
    BattleBossBuchikireCutIn? _bossBuchikireCutIn;
    BattleQuestClear? _questClear;
    BattleQuestGameOver? _questGameOver;
    Action? _onProceedWaveAndHideScreen;

    /// <summary>The words of the last boss who lost his temper.</summary>
    Asset<Sprite>? _buchikireText;
    string? _buchikireTextName;

    public void PlayInterTurnMessage(BattleLogic logic, bool newWave)
    {
        var message = Obtain(ref _interTurnMessage, interTurnMessageTemplate, FullScreen);
        message.onProceedWaveAndHideScreen = _onProceedWaveAndHideScreen;
        var isMyOrder = logic.IsMyOrder();
        message.Play(isMyOrder ? emblemHolder.friend200 : emblemHolder.enemy200, isMyOrder, newWave ? logic.currentWaveNumber : 0, logic.finalWaveNumber ?? 0,
            logic.BossExists(), logic.currentTurnNumber, logic.finalTurnNumber ?? 0, logic.battleType == Battle.Type.Gvg, logic.friendTeam!.orderSequence);
    }

    public bool IsInterTurnMessagePlaying() => _interTurnMessage is { playing: true, Object.Active: true };

    /// <summary>The lowest number while none plays.</summary>
    public float GetInterTurnMessageFrame() => IsInterTurnMessagePlaying() ? _interTurnMessage!.GetFrame() : float.MinValue;

    public void PlayBurst(IEnumerable<BattleCoreCharacter?> characters, bool isAlly, Action? onActuallyStart, Action? onEnd)
    {
        var cutIn = Obtain(ref _burstCutIn, burstCutInTemplate, FullScreen);
        cutIn.Play(characters, isAlly, onActuallyStart, () =>
        {
            onEnd?.Invoke();
            cutIn.Object.Active = false;
        });
    }

    /// <param name="npcId">Whose picture is shown.</param>
    public void PlayBossAppearMessage(string text, int npcId) => Obtain(ref _bossAppearMessage, _pveAssetWindow?.bossAppearMessageTemplate, FullScreen).Play(text, npcId);

    public bool IsBossApearMessagePlaying()
    {
        if (_bossAppearMessage == null) return false;
        if (_bossAppearMessage.isPlaying) return true;
        _bossAppearMessage.Object.Active = false;
        return false;
    }

    /// <summary>To be stepped once a frame.</summary>
    public IEnumerator CoPlayBossBuchikireCutIn(Camera? camera, NpcData? bossNpc, int factionId)
    {
        if (bossNpc == null) yield break;
        var name = $"battle_buchikire_text_{bossNpc.id}";
        if (name != _buchikireTextName) yield return CoLoadBuchikireText(name);
        if (IsDisposed) yield break;
        var text = name == _buchikireTextName ? _buchikireText?.AssetObject : null;
        var cutIn = Obtain(ref _bossBuchikireCutIn, _pveAssetWindow?.bossBuchikireCutInTemplate, FullScreen);
        yield return cutIn.CoPlay(text, bossNpc, factionId, _pauseState);
        if (!cutIn.IsGone()) cutIn.Object.Active = false;
    }

    public void PlayQuestClear() => Obtain(ref _questClear, _pveAssetWindow?.questClearTemplate, FullScreen).Play();

    public void PlayQuestGameOver() => Obtain(ref _questGameOver, _pveAssetWindow?.questGameOverTemplate, FullScreen).Play();

    public bool IsQuestEndPlaying() => _questClear is { Object.Active: true } ? _questClear.isPlaying : _questGameOver is { Object.Active: true, isPlaying: true };

    /// <summary>Without the picture the cut-in shows what it showed last.</summary>
    IEnumerator CoLoadBuchikireText(string name)
    {
        var manifest = HalvoAssetBundleManifest.Instance;
        if (!manifest.Contains(name + AssetBundleSuffix.Value))
        {
            Debug.LogError($"ブチキレロード: {name} はABの中にない.");
            yield break;
        }
        var load = RowPictures.Load(name, name, Object);
        while (!load.IsCompleted) yield return null;
        if (!load.Success) Debug.LogError($"ブチキレロード: Operation Failed. {name}");
        else if (load.Result == null) Debug.LogError($"ブチキレロード: Operation.Result == null {name}");
        else (_buchikireTextName, _buchikireText) = (name, load.Result);
    }
}
