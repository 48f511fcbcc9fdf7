/*
 * Presents the board to the battle scene, which runs CoLoad first, hands UpdatePerFrame the
 * camera's x each frame and calls CreateSquares again for the next wave.
 */
using System;
using System.Collections;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>The board of a battle: ground, squares, obstacles, and on some stages an audience and spotlights.</summary>
public sealed partial class BattleStage : Component, IDisposable
{
    public float blockWidth => 0;

    /// <summary>
    /// Follows from blockWidth alone, and the comparison is strict: a width of exactly 20 counts as
    /// no side wall.
    /// </summary>
    public bool hasSideWall => blockWidth > 20;

    public bool IsDisposed { get; private set; }

    public IEnumerator CoLoad(BattleCoreStage coreStage, bool isArena) { yield break; }

    public void CreateSquares(BattleCoreStage coreStage) { }

    public void UpdatePerFrame(float deltaTime, float cameraX) { }

    public void SetXOffset(float x) { }

    public void ShowSquares() { }

    public void HideSquares() { }

    public void OnProceedWaveAndBeginScrolling() { }

    public void OnProceedWaveAndHideScreen(int stageSizeX, int stageSizeY) { }

    public void RefreshAudiencePositions(int stageSizeX, int stageSizeY) { }

    public void Highlight(int x, int y) { }

    public void Unhighlight() { }

    public void Dispose() => IsDisposed = true;
}
