using System;
using System.Collections;
using Ardun.Assets;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>The board of a battle on a ground that never ends; on some stages with an audience and spotlights.</summary>
public sealed class BattleStage : Component, IDisposable
{
    const int ArenaBackground = 101, DanceHall = 3;

    /// <summary>The ground's origin lies behind the first row.</summary>
    const float OriginRow = -1.5f;

    const int BlockCount = 3;

    [Layout] BattleStageBlock? blockTemplate = null!;

    /// <summary>Seen until that of the place is there.</summary>
    [Layout] Texture? groundTexture = null;

    [Layout] SceneObject meshRoot = null!;
    [Layout] BattleStageSquares squares = null!;
    [Layout] BattleStageAudience audience = null!;
    [Layout] BattleStageLights lights = null!;

    BattleStageBlock[] _blocks = [];
    Material? _meshMaterial;
    Asset<Texture>? _textureAsset;
    float _originX, _originZ, _offsetX;
    int _blockOffset;

    public float blockWidth => _blocks.Length == 0 ? 0 : _blocks[0].width;

    /// <summary>Fighters cannot come in from the sides.</summary>
    public bool hasSideWall => blockWidth > 20;

    public bool IsDisposed => blockTemplate == null;

    /// <summary>Ends when the ground's picture is there, or cannot be had.</summary>
    public IEnumerator CoLoad(BattleCoreStage coreStage, bool isArena)
    {
        var isLit = isArena || coreStage.stageBackgroundId is DanceHall or ArenaBackground;
        CreateGround(coreStage);
        CreateSquares(coreStage);
        if (isArena || coreStage.stageBackgroundId == ArenaBackground) audience.Create(coreStage.sizeX, coreStage.sizeY);
        if (isLit || coreStage.texturePath.Contains("disco", StringComparison.Ordinal)) lights.Create(coreStage.sizeX, coreStage.sizeY);
        yield return CoLoadTexture(coreStage.texturePath);
    }

    /// <summary>Squares that are there are used again.</summary>
    public void CreateSquares(BattleCoreStage coreStage) => squares.Create(coreStage, _offsetX);

    public void UpdatePerFrame(float deltaTime, float cameraX)
    {
        _blockOffset = (int)MathF.Floor((cameraX - (_originX + _offsetX)) / blockWidth + 0.5f) - 1;
        ArrangeBlocks();
        audience.UpdatePerFrame(deltaTime, _offsetX);
        lights.UpdatePerFrame(deltaTime);
    }

    /// <summary>Scrolls the stage sideways on the way to the next wave.</summary>
    public void SetXOffset(float x)
    {
        _offsetX = x;
        squares.SetXOffset(x);
    }

    public void ShowSquares() => squares.Object.Active = true;

    public void HideSquares() => squares.Object.Active = false;

    public void OnProceedWaveAndBeginScrolling() => audience.offsetX = 0;

    /// <summary>The audience of the next place is the same, one block further on.</summary>
    public void OnProceedWaveAndHideScreen(int stageSizeX, int stageSizeY)
    {
        if (!audience.exists) return;
        audience.offsetX = blockWidth;
        audience.Arrange(stageSizeX, stageSizeY);
    }

    public void RefreshAudiencePositions(int stageSizeX, int stageSizeY)
    {
        if (audience.exists) audience.Arrange(stageSizeX, stageSizeY);
    }

    public void Highlight(int x, int y) => squares.Highlight(x, y);

    public void Unhighlight() => squares.Unhighlight();

    public void Dispose()
    {
        foreach (var block in _blocks) block.Dispose();
        audience.Dispose();
        lights.Dispose();
        _textureAsset?.Dispose();
        (blockTemplate, _blocks, _meshMaterial, _textureAsset) = (null, [], null, null);
    }

    /// <summary>The order of what stands upright on the board: the nearer covers the farther.</summary>
    public static int CalcBillboardSortingOrder(float worldPositionZ, int offset = SortingOrderOffset.None) =>
        offset + (int)((100 - worldPositionZ) * 100 + SortingOrder.Billboards);

    void CreateGround(BattleCoreStage coreStage)
    {
        (_originX, _originZ) = (BattleUtil.ToWorldX((coreStage.sizeX - 1) * 0.5f), BattleUtil.ToWorldZ(OriginRow));
        _meshMaterial = new Material("Sprites/Default") { MainTexture = groundTexture };
        _blocks = new BattleStageBlock[BlockCount];
        for (var i = 0; i < BlockCount; i++)
        {
            _blocks[i] = SceneObject.Instantiate(blockTemplate!, meshRoot);
            _blocks[i].Setup(SortingOrder.StageMesh, _meshMaterial);
        }
        ArrangeBlocks();
    }

    void ArrangeBlocks()
    {
        for (var i = 0; i < _blocks.Length; i++)
        {
            var x = _offsetX + _blocks[i].width * (i + _blockOffset);
            _blocks[i].Placement.LocalPosition = new(_originX + x, 0, _originZ);
            _blocks[i].SetCovered(squares.coversGround && MathF.Abs(x) < 0.01f);
        }
    }

    IEnumerator CoLoadTexture(string texturePath)
    {
        var load = AssetManager.Default.LoadAssetAsync<Texture>(HalvoAssetBundleManifest.Instance.GenerateAssetBundleUri(texturePath, texturePath), Ardun.CancellationToken.None);
        while (!load.IsCompleted) yield return null;
        if (!load.Success) yield break;
        if (IsDisposed)
        {
            load.Result.Dispose();
            yield break;
        }
        _textureAsset = load.Result;
        if (_textureAsset.AssetObject is { } texture) _meshMaterial!.MainTexture = texture;
    }

    /// <summary>Bands of what is drawn in a battle; higher ones cover lower ones.</summary>
    public static class SortingOrder
    {
        public const int StageMesh = -30000;
        public const int Obstacle = -29000;
        public const int Squares = -28000;
        public const int UnderRangeView = -27000;
        public const int RangeView = -26000;
        public const int OverRangeView = -25000;
        public const int UnderAvatarShadow = -24000;
        public const int AvatarShadow = -23000;
        public const int OverAvatarShadow = -22000;
        public const int RangeTileFlame = -21000;
        public const int Billboards = 50;
        public const int SpotLight = 29000;
        public const int AboveAll = 30000;
        public const int UnderUi = 31000;
    }

    /// <summary>Added to the order of the fighter that something belongs to.</summary>
    public static class SortingOrderOffset
    {
        public const int AvatarFire = -3;
        public const int SkillEffectNearUnder = -2;
        public const int None = 0;
        public const int SkillPerformer = 1;
        public const int SkillEffectNearAbove = 2;
        public const int DropItem = 3;
        public const int DropCoinAndSoul = 4;
    }
}
