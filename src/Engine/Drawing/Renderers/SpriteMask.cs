using System.Collections.Generic;

namespace Engine;

/// <summary>Lets sprites show only inside or only outside its picture, as each of them has it set.</summary>
public class SpriteMask : Component
{
    static readonly List<SpriteMask> all = [];

    internal static IReadOnlyList<SpriteMask> All => all;

    [Layout]
    public Sprite? Sprite { get; set; }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);

    internal void Draw(DrawList list)
    {
        if (Sprite is { Gone: false } sprite) SpriteRenderer.Write(list, sprite, Placement.ToWorldMatrix, Color.White, null, MaskMode.Write);
    }

    internal static void Reset() => all.Clear();
}
