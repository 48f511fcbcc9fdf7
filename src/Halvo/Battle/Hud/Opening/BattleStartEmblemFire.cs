using Engine;

namespace Halvo;

/// <summary>The fire behind an emblem: a fainter second copy makes it glow.</summary>
public sealed class BattleStartEmblemFire : MonochromeFire
{
    const float CopyAlpha = 0.5f, HeatShare = 0.42f;

    static readonly Color heatColor = new(1, 0.9f, 0.6f);

    [Layout] Image additiveImage = null!;
    [Layout] Graphic heat = null!;
    [Layout] Material? additiveMaterial = null;

    public void Play(Color color, bool useAdditiveBlend)
    {
        if (IsDisposed) return;
        Play(color);
        if (useAdditiveBlend && additiveMaterial != null) additiveImage.Material = additiveMaterial;
        additiveImage.Color = color.WithAlpha(color.A * CopyAlpha);
        additiveImage.Sprite = currentSprite;
        additiveImage.Enabled = true;
        heat.Color = Color.Lerp(color, heatColor, HeatShare).WithAlpha(heat.Color.A);
    }

    public override void Stop()
    {
        base.Stop();
        additiveImage.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (additiveImage.Enabled && !IsDisposed) additiveImage.Sprite = currentSprite;
        base.OnUpdate();
    }
}
