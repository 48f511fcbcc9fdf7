using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures of the factions' spots, in each of the frames that the game has for them.</summary>
public sealed class DebugAssetSpotBackground : DebugCheckAssetPanel
{
    readonly PictureSlot _picture = new();

    [Layout] SceneObject frame = null!;
    [Layout] Image spotBackground = null!;
    [Layout] SceneObject spotList = null!;
    [Layout] SceneObject spotBgButtonRoot = null!;
    [Layout] DebugCheckAssetButton spotBgButtonTemplate = null!;
    [Layout] DebugCheckAssetButton spriteSizeButton = null!;

    SpriteSize _spriteSize = SpriteSize.Size1024x768;
    SpotData? _selectedData;

    public enum SpriteSize { Size683x235 = 0, Size616x358 = 1, Size1024x768 = 2 }

    public override DebugType type => DebugType.SpotBackground;

    [Layout] public void OnClickShowHideButton() => spotList.Active = !spotList.Active;

    protected override void Initialize()
    {
        foreach (var spot in MasterData.spots)
        {
            var path = spot.adventureBackgroundMasterData?.path ?? "";
            var button = SceneObject.Instantiate(spotBgButtonTemplate, spotBgButtonRoot);
            button.button.SetInteractable(HalvoAssetBundleManifest.Instance.Contains(AssetBundleDatabase.AdventureBackgroundKey, path));
            button.Set($"{spot.id} {spot.name} {path}", spot, OnClickSpotBgButton);
        }
        spriteSizeButton.Set(_spriteSize.ToString(), null, OnClickSpriteSizeButton);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _picture.Dispose();
    }

    /// <summary>The frame is as large as the panel allows; the picture fills it.</summary>
    void OnClickSpotBgButton(object? value)
    {
        _selectedData = (SpotData?)value;
        var size = SizeOf(_spriteSize);
        var room = frame.Parent!.Rect.Size;
        frame.Rect.SizeDelta = size * MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y));
        _picture.Load(_ => _selectedData?.LoadSpotAsync(spotBackground.Object), sprite =>
        {
            spotBackground.Enabled = sprite != null;
            spotBackground.ReplaceSprite(sprite);
            if (sprite == null) return;
            var hole = frame.Rect.SizeDelta;
            spotBackground.Rect.SizeDelta = sprite.Size * MathF.Max(hole.X / sprite.Size.X, hole.Y / sprite.Size.Y);
        });
    }

    void OnClickSpriteSizeButton(object? value)
    {
        _spriteSize = _spriteSize switch
        {
            SpriteSize.Size1024x768 => SpriteSize.Size616x358,
            SpriteSize.Size616x358 => SpriteSize.Size683x235,
            _ => SpriteSize.Size1024x768,
        };
        spriteSizeButton.Set(_spriteSize.ToString(), null, OnClickSpriteSizeButton);
        OnClickSpotBgButton(_selectedData);
    }

    static Vector2 SizeOf(SpriteSize size) => size switch
    {
        SpriteSize.Size683x235 => new(683, 235),
        SpriteSize.Size616x358 => new(616, 358),
        _ => new(1024, 768),
    };
}
