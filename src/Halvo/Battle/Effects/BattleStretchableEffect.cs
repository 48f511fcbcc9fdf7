using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A chain that shoots out along its own x axis and comes back.</summary>
public sealed class BattleStretchableEffect : BattleEffectBase
{
    const float TextureSpeed = 10;

    [Layout] LineRenderer lineRenderer = null!;
    [Layout] LineRenderer unmovableLineRenderer = null!;
    [Layout] SpriteRenderer headerSpriteRenderer = null!;
    [Layout] Sprite[] headerSprites = [];

    /// <summary>What repeats along the line.</summary>
    [Layout] Sprite? lineSprite = null;

    public override int sortingOrder
    {
        get => lineRenderer.Order;
        set => lineRenderer.Order = unmovableLineRenderer.Order = headerSpriteRenderer.Order = value;
    }

    /// <summary>Moves the end of the chain; 0 takes it back.</summary>
    public void Play(float length, float duration) => StartRoutine(CoExtendTo(length, duration));

    protected override void OnCreate()
    {
        base.OnCreate();
        lineRenderer.Material.MainTexture = lineSprite?.Texture;
        MoveEnd(Vector3.Zero);
        headerSpriteRenderer.Enabled = false;
    }

    IEnumerator CoExtendTo(float length, float duration)
    {
        var extending = headerSpriteRenderer.Enabled = length != 0;
        var (start, end) = (lineRenderer.Points[1], new Vector3(length, 0, 0));
        for (var time = 0f; ; time += Time.Delta)
        {
            var part = duration > 0 ? float.Clamp(time / duration, 0, 1) : 1;
            if (headerSprites.Length > 0) headerSpriteRenderer.Sprite = headerSprites[(int)(part * headerSprites.Length) % headerSprites.Length];
            MoveEnd(Vector3.Lerp(start, end, part));
            lineRenderer.Material.TextureOffset = new Vector2(time * TextureSpeed, 0);
            yield return null;
            if (time > duration) break;
        }
        if (extending) headerSpriteRenderer.Enabled = false;
    }

    void MoveEnd(Vector3 end)
    {
        lineRenderer.SetPoints([Vector3.Zero, end]);
        unmovableLineRenderer.SetPoints([Vector3.Zero, end]);
        headerSpriteRenderer.Placement.LocalPosition = end;
    }
}
