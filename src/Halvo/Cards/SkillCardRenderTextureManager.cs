using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Draws the faces of all visible skill cards into one texture, and only when one of them has changed. A card borrows a slot and
/// shows its part of the texture.
/// </summary>
public sealed class SkillCardRenderTextureManager : BaseScript
{
    const int TextureWidth = 2048;
    const int TextureHeight = 2048;
    const int ItemMargin = 2;

    static readonly Vector2 ItemSize = new(180, 200);

    [Layout] Camera camera = null!;

    /// <summary>Parent of the faces in their slots; a unit is a pixel of the texture.</summary>
    [Layout] SceneObject itemRoot = null!;

    readonly List<ItemData> unusedItemData = [];
    readonly List<ItemData> usingItemData = [];
    OneFrameCamera drawing = null!;

    /// <summary>Gives a card's face a slot. False if there is none: the card then draws its face itself.</summary>
    /// <param name="renderTextureItem">The face.</param>
    /// <param name="texture">The shared texture.</param>
    /// <param name="position">The slot's middle, counted from that of the texture.</param>
    /// <param name="size">The size of a slot.</param>
    public bool SetItem(SkillCardRenderTextureItemBase renderTextureItem, out RenderTexture? texture, out Vector2 position, out Vector2 size)
    {
        (texture, position, size) = (null, Vector2.Zero, ItemSize);
        if (camera.Target == null)
        {
            drawing.SetTarget(new RenderTexture(TextureWidth, TextureHeight, nameof(SkillCardRenderTextureManager)));
            Debug.Log("【SkillCardRenderTextureManager】スキルカード用のRenderTextureを確保しました");
        }
        if (unusedItemData.Count == 0)
        {
            Debug.LogWarning("【SkillCardRenderTextureManager】一度に表示できるスキルカードを超えています\nレンダーテクスチャーで描写要求を拒否しました");
            return false;
        }
        var slot = unusedItemData[0];
        unusedItemData.RemoveAt(0);
        usingItemData.Add(slot);
        slot.renderTextureItem = renderTextureItem;
        (texture, position) = (camera.Target, slot.position);
        renderTextureItem.Object.SetParent(itemRoot);
        renderTextureItem.Object.Placement.LocalPosition = new Vector3(slot.position, 0);
        NeedRows();
        SetTextureDirty();
        return true;
    }

    void NeedRows()
    {
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (var used in usingItemData) (lowest, highest) = (Math.Min(lowest, used.position.Y), Math.Max(highest, used.position.Y));
        var reach = TextureHeight / 2 + ItemMargin + (int)ItemSize.Y / 2;
        drawing.Need((int)lowest + TextureHeight - reach, (int)highest + reach);
    }

    /// <summary>Takes the slot back. With the last one the texture goes.</summary>
    public void UnsetItem(SkillCardRenderTextureItemBase renderTextureItem)
    {
        var slot = usingItemData.Find(data => data.renderTextureItem == renderTextureItem)
            ?? throw new InvalidOperationException("【SkillCardRenderTextureManager】管理していないアイテムの描写終了要求を検出しました");
        slot.renderTextureItem = null;
        usingItemData.Remove(slot);
        unusedItemData.Add(slot);
        if (usingItemData.Count > 0) return;
        drawing.SetTarget(null);
        Debug.Log("【SkillCardRenderTextureManager】スキルカード用のRenderTextureを解放しました");
    }

    /// <summary>A face looks different.</summary>
    public void SetTextureDirty() => drawing.SetTextureDirty();

    /// <summary>The middle of a slot: rows of eleven from the upper left corner.</summary>
    public static Vector2 GetPosition(int index)
    {
        var step = ItemSize + new Vector2(ItemMargin);
        var columns = (int)((TextureWidth - ItemMargin) / step.X);
        var corner = new Vector2(ItemMargin - TextureWidth / 2, TextureHeight / 2 - ItemMargin);
        return corner + new Vector2(index % columns * step.X + ItemSize.X / 2, -(index / columns * step.Y + ItemSize.Y / 2));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        drawing = new OneFrameCamera(camera);
        camera.Enabled = false;
        var count = (int)((TextureWidth - ItemMargin) / (ItemSize.X + ItemMargin)) * (int)((TextureHeight - ItemMargin) / (ItemSize.Y + ItemMargin));
        for (var i = 0; i < count; i++) unusedItemData.Add(new ItemData(GetPosition(i)));
    }

    protected override void OnLateUpdate() => drawing.Update();

    protected override void OnDestroy()
    {
        drawing.SetTarget(null);
        base.OnDestroy();
    }

    sealed class ItemData(Vector2 position)
    {
        public SkillCardRenderTextureItemBase? renderTextureItem { get; set; }

        public Vector2 position { get; } = position;
    }
}
