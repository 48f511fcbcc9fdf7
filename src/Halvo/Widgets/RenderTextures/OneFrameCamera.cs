using Engine;

namespace Halvo;

/// <summary>A camera that draws into its texture only in the frame after something has changed.</summary>
sealed class OneFrameCamera(Camera camera)
{
    bool isTextureDirty;
    (int From, int To) rows;
    bool isNarrow;

    public void SetTextureDirty() => isTextureDirty = true;

    /// <summary>Only these rows are in use, counted from the lower end: the texture takes no memory for others.</summary>
    public void Need(int from, int to)
    {
        if (from >= rows.From && to <= rows.To) return;
        (rows, isNarrow) = ((from, to), false);
    }

    /// <summary>Once a frame, before the cameras draw.</summary>
    public void Update()
    {
        if (!isNarrow && rows.To > 0 && camera.Target is { } texture)
        {
            texture.Narrow(rows.From, rows.To);
            isNarrow = isTextureDirty = true;
        }
        isTextureDirty |= camera.Target?.FollowWindow() == true;
        camera.Enabled = isTextureDirty && camera.Target != null;
        isTextureDirty = false;
    }

    /// <summary>Takes another texture, or none for the end.</summary>
    public void SetTarget(RenderTexture? texture)
    {
        camera.Target?.Destroy();
        camera.Target = texture;
        (rows, isNarrow) = (default, false);
        isTextureDirty = texture != null;
        if (texture == null) camera.Enabled = false;
    }
}
