/*
 * Seats spectators around a board. Create works out one entry per person for the board's size,
 * makes a block for each and hands entry i to block i. Arrange works the entries out anew and
 * keeps the blocks, which is possible because the number of entries does not depend on the size.
 * UpdatePerFrame moves the whole group with the stage and lets each block animate; after Dispose
 * it does nothing.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Those who watch: a row behind the board, and three rings of people at its sides.</summary>
public sealed class BattleStageAudience : Component, IDisposable
{
    const int Rings = 3, Bands = 5;

    [Layout] BattleStageAudienceBlock? blockTemplate = null!;
    [Layout] SpriteArrayAsset backSprites = new();
    [Layout] readonly List<SpriteArrayAsset> sideSprites = [];
    [Layout] float frameRate = 4;
    [Layout] float backScale = 1;
    [Layout] float[] sideScales = [];
    [Layout] Color sideColor = Color.White;
    [Layout] Color backColor = Color.White;

    readonly List<AudienceData> _data = [];
    BattleStageAudienceBlock[] _blocks = [];

    public bool exists => _blocks.Length > 0;

    /// <summary>Of all of them, while one wave follows another.</summary>
    public float offsetX { get; set; }

    /// <summary>One person and his place in cells.</summary>
    public record struct AudienceData(SpriteArrayAsset sprites, float x, float y, bool flipX, float scale, Color color);

    public void Create(int sizeX, int sizeY)
    {
        CreateAudienceDataList(sizeX, sizeY);
        _blocks = new BattleStageAudienceBlock[_data.Count];
        for (var i = 0; i < _blocks.Length; i++) _blocks[i] = SceneObject.Instantiate(blockTemplate!, Object);
        Place();
        offsetX = 0;
    }

    /// <summary>Everybody takes a new place around a board of this size.</summary>
    public void Arrange(int sizeX, int sizeY)
    {
        CreateAudienceDataList(sizeX, sizeY);
        Place();
    }

    public void UpdatePerFrame(float deltaTime, float stageOffsetX)
    {
        if (!exists) return;
        Placement.LocalPosition = new(stageOffsetX + offsetX, 0, 0);
        foreach (var block in _blocks) block.UpdatePerFrame(deltaTime);
    }

    public void Dispose()
    {
        foreach (var block in _blocks) block.Dispose();
        (blockTemplate, _blocks) = (null, []);
    }

    void Place()
    {
        for (var i = 0; i < _blocks.Length; i++)
        {
            var one = _data[i];
            // The speed varies by five percent, 3.8 to 4.2 pictures a second at the default 4, so
            // that neighbours do not change pictures in step.
            _blocks[i].Setup(one, frameRate * Rng.Range(0.95f, 1.05f), BattleStage.CalcBillboardSortingOrder(BattleUtil.ToWorldZ(one.y)));
        }
    }

    /// <summary>
    /// Five people behind, then 3 rings of 5 bands with 3 pairs each: 95 entries for a board of
    /// whatever size. Place relies on this, as it reads one entry for each existing block.
    /// </summary>
    void CreateAudienceDataList(int sizeX, int sizeY)
    {
        _data.Clear();
        var seat = 6 / BattleUtil.scaleX * backScale;
        for (var k = -2; k <= 2; k++) _data.Add(new(backSprites, (sizeX - 1) / 2f + k * seat, -1, false, backScale, backColor));
        // The bands share the depth from sizeY - 0.5 down to -1. With 5 rows each is 1.1 deep:
        // band 0, nearest to the viewer, runs from 4.5 to 3.4 and band 4 from 0.1 to -1.
        var depth = (sizeY + 0.5f) / Bands;
        for (var ring = 0; ring < Rings; ring++)
        {
            var table = MakeAudienceIndexTable();
            for (var band = 0; band < Bands; band++)
                for (var k = 0; k < 3; k++) AddAudienceData(-2 - ring, -1 - ring, sizeY - 0.5f - depth * (band + 1), sizeY - 0.5f - depth * band, sizeX, table[k, band]);
        }
    }

    /// <summary>One person on each side, both facing the board however it is mirrored.</summary>
    void AddAudienceData(float lowX, float highX, float lowY, float highY, int sizeX, int index)
    {
        // The right range mirrors the left one about the board's middle: with 8 columns, ring 0
        // draws from -2 to -1 and from 8 to 9.
        var (left, right) = (Rng.Range(lowX, highX), Rng.Range(sizeX - 1 - highX, sizeX - 1 - lowX));
        var (leftY, rightY) = (Rng.Range(lowY, highY), Rng.Range(lowY, highY));
        var isLeftOnScreen = BattleUtil.ToWorldX(left) < BattleUtil.ToWorldX(right);
        _data.Add(new(sideSprites[index], left, leftY, isLeftOnScreen, sideScales[index], sideColor));
        _data.Add(new(sideSprites[index], right, rightY, !isLeftOnScreen, sideScales[index], sideColor));
    }

    /// <summary>Everybody once, by [k, band]: 0 to 8 stand in the three near bands, the tall ones far behind.</summary>
    static int[,] MakeAudienceIndexTable()
    {
        var table = new int[3, Bands];
        var order = new List<int>();
        foreach (var (first, count) in ((int, int)[])[(0, 9), (9, 3), (12, 3)])
        {
            for (var i = 0; i < count; i++) order.Add(first + i);
            MathUtil.Shuffle(order);
            // Each group is shuffled within itself: 0 to 8 fill bands 0 to 2, 9 to 11 band 3, 12
            // to 14 band 4. The side sprites and scales therefore need 15 entries each.
            for (var i = 0; i < count; i++) table[i % 3, first / 3 + i / 3] = order[i];
            order.Clear();
        }
        return table;
    }
}
