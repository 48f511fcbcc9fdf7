/*
 * Fills its rectangle with a sprite, a texture or plain white. Each setter clears the other field,
 * so at most one picture is held and the order of the tests in Draw decides nothing. The setters
 * leave the size alone, so a new picture is drawn into the old rectangle.
 */
using Engine;

namespace Halvo;

/// <summary>A picture; plain white without one.</summary>
public sealed class DebugUiImage : DebugUiControl
{
    Texture? _texture;
    Sprite? _sprite;

    public DebugUiImage(float width, float height) : base("") => SetSize(width, height);

    /// <summary>In its own size unless both numbers are given.</summary>
    public DebugUiImage(Sprite sprite, float width, float height) : this(width, height)
    {
        _sprite = sprite;
        // One zero is enough to drop both numbers: 0 and 64 give the sprite's own size, not a
        // height of 64.
        if (width == 0 || height == 0) SetSize(sprite.Size.X, sprite.Size.Y);
    }

    public DebugUiImage(Texture texture, float width, float height) : this(width, height)
    {
        _texture = texture;
        if (width == 0 || height == 0) SetSize(texture.Width, texture.Height);
    }

    public Texture? texture
    {
        // Null brings back the white rectangle, even if a sprite was shown before.
        set => (_texture, _sprite) = (value, null);
    }

    public Sprite? sprite
    {
        set => (_texture, _sprite) = (null, value);
    }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, y) = (localLeftX + offsetX, localTopY + offsetY);
        // The plain rectangle gets its white from here.
        renderer.color = Color32.White;
        if (_sprite != null) renderer.AddSprite(x, y, width, height, _sprite);
        else if (_texture != null) renderer.AddTexturedRectangle(x, y, width, height, _texture);
        else renderer.AddRectangle(x, y, width, height);
    }
}
