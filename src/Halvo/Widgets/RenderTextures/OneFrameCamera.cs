using Engine;

namespace Halvo;

/// <summary>A camera that draws into its texture only in the frame after something has changed.</summary>
sealed class OneFrameCamera(Camera camera)
{
    bool isTextureDirty;

    public void SetTextureDirty() => isTextureDirty = true;

    /// <summary>Once a frame, before the cameras draw.</summary>
    public void Update()
    {
        isTextureDirty |= camera.Target?.FollowWindow() == true;
        camera.Enabled = isTextureDirty && camera.Target != null;
        isTextureDirty = false;
    }

    /// <summary>Takes another texture, or none for the end.</summary>
    public void SetTarget(RenderTexture? texture)
    {
        camera.Target?.Destroy();
        camera.Target = texture;
        isTextureDirty = texture != null;
        if (texture == null) camera.Enabled = false;
    }
}
