using Engine;

namespace Halvo;

public sealed class MyPageMapScene : SceneRoot
{
    public RenderTexture? mapRenderTexture { get; private set; }

    public void StartMapCameraProcess() { }

    public void StopMapCameraMove() { }

    public void SetCameraZoomOutPosition() { }

    public void SetMapImageOnFactionPos() { }

    public void PrepareToOpen() { }
}
