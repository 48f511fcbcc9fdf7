using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Draws the thumbnails of all visible gear into one texture, and only when one of them has changed. Each cell shows its square of it.</summary>
public sealed class ItemThumbnailRenderTextureManager : BaseScript
{
    const int _textureSize = 2048;
    const int _itemMargin = 2;
    const int _itemSize = 122;
    const int _columnItemCount = (_textureSize - _itemMargin) / (_itemMargin + _itemSize);

    [Layout] Camera camera = null!;

    /// <summary>Its middle is that of the texture, its units are pixels.</summary>
    [Layout] SceneObject itemRoot = null!;

    /// <summary>Squares that were given back are used last.</summary>
    readonly Queue<int> _unusedItemData = new();
    readonly Dictionary<SceneObject, int> _usingItemData = [];
    OneFrameCamera drawing = null!;

    static ItemThumbnailRenderTextureManager() => EngineHost.Reset += () => current = null;

    public static ItemThumbnailRenderTextureManager? current { get; private set; }

    /// <summary>Takes a thumbnail over. False when all squares are taken: it is then drawn where it stands.</summary>
    public bool SetItem(SceneObject item, UIMeshImage meshImage)
    {
        if (!_unusedItemData.TryDequeue(out var square)) return false;
        if (camera.Target == null) drawing.SetTarget(new RenderTexture(_textureSize, _textureSize, nameof(ItemThumbnailRenderTextureManager)));
        _usingItemData.Add(item, square);
        item.SetParent(itemRoot);
        item.Placement.LocalPosition = new Vector3(GetPosition(square), 0);
        meshImage.SetTexture(camera.Target, GetPosition(square), new Vector2(_itemSize));
        NeedRows();
        SetTextureDirty();
        return true;
    }

    void NeedRows()
    {
        var (first, last) = (int.MaxValue, 0);
        foreach (var square in _usingItemData.Values) (first, last) = (Math.Min(first, square), Math.Max(last, square));
        const int Reach = _textureSize / 2 + _itemMargin + _itemSize / 2;
        drawing.Need((int)GetPosition(last).Y + _textureSize - Reach, (int)GetPosition(first).Y + Reach);
    }

    /// <summary>With the last square the texture goes.</summary>
    public void UnsetItem(SceneObject item)
    {
        if (!_usingItemData.Remove(item, out var square)) throw new InvalidOperationException("【ItemThumbnailRenderTextureManager】管理していないアイテムの描写終了要求を検出しました");
        _unusedItemData.Enqueue(square);
        if (_usingItemData.Count == 0) drawing.SetTarget(null);
    }

    public void SetTextureDirty() => drawing.SetTextureDirty();

    /// <summary>The middle of a square: rows of sixteen from the upper left corner.</summary>
    public static Vector2 GetPosition(int index)
    {
        const int Step = _itemMargin + _itemSize, First = _textureSize / 2 - _itemMargin - _itemSize / 2;
        return new(index % _columnItemCount * Step - First, First - index / _columnItemCount * Step);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        drawing = new OneFrameCamera(camera);
        camera.Enabled = false;
        if (!current.IsGone())
        {
            Log.Error("ItemThumbnailRenderTextureManager already exists.");
            Destroy();
            return;
        }
        for (var i = 0; i < _columnItemCount * _columnItemCount; i++) _unusedItemData.Enqueue(i);
        current = this;
    }

    protected override void OnLateUpdate() => drawing.Update();

    protected override void OnDestroy()
    {
        if (current == this) current = null;
        drawing.SetTarget(null);
        base.OnDestroy();
    }
}
