using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Takes whole canvases off the screen and shows them as one picture, drawn only when something has changed.</summary>
public sealed class CanvasRenderTextureManager : BaseScript
{
    const int TextureWidth = 2048;
    const int TextureHeight = 1024;

    [Layout] Camera renderTextureCamera = null!;
    [Layout] RawImage image = null!;

    readonly List<Canvas> canvasList = [];
    OneFrameCamera drawing = null!;

    public void SetCanvas(Canvas canvas)
    {
        (canvas.Mode, canvas.Camera) = (CanvasMode.World, null);
        canvas.Placement.Position = renderTextureCamera.Placement.Position + new Vector3(0, 0, renderTextureCamera.Near + 1);
        canvas.Placement.LocalScale = Vector3.One;
        canvasList.Add(canvas);
        if (canvasList.Count == 1)
        {
            drawing.SetTarget(new RenderTexture(TextureWidth, TextureHeight, nameof(CanvasRenderTextureManager)));
            image.Texture = renderTextureCamera.Target;
            Debug.Log("【CanvasReenderTextureManager】RenderTextureを確保しました");
        }
        image.Enabled = true;
        SetTextureDirty();
    }

    /// <summary>The canvas is drawn by the camera of the interface again.</summary>
    public void UnsetCanvas(Canvas canvas)
    {
        (canvas.Mode, canvas.Camera, canvas.Enabled) = (CanvasMode.Camera, Camera.Main, true);
        canvasList.Remove(canvas);
        CleanUp();
    }

    public void SetTextureDirty() => drawing.SetTextureDirty();

    protected override void OnCreate()
    {
        base.OnCreate();
        drawing = new OneFrameCamera(renderTextureCamera);
        renderTextureCamera.Enabled = image.Enabled = false;
        image.Rect.Size = new Vector2(TextureWidth, TextureHeight);
    }

    protected override void OnLateUpdate()
    {
        if (canvasList.RemoveAll(canvas => canvas.IsGone()) > 0) CleanUp();
        drawing.Update();
    }

    protected override void OnDestroy()
    {
        drawing.SetTarget(null);
        base.OnDestroy();
    }

    void CleanUp()
    {
        SetTextureDirty();
        if (canvasList.Count > 0 || renderTextureCamera.Target == null) return;
        drawing.SetTarget(null);
        (image.Texture, image.Enabled) = (null, false);
        Debug.Log("【CanvasReenderTextureManager】RenderTextureを解放しました");
    }
}
