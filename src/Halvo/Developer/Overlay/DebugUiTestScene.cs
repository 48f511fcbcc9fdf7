/*
 * Shows one test button in a DebugUiManager that has its own renderer. Init creates the renderer
 * and hands it to the manager, OnUpdate runs the manager's frame, and OnLateUpdate then runs the
 * renderer's step on what was drawn.
 */
using Engine;

namespace Halvo;

/// <summary>The developers' controls by themselves, on a screen that brings everything they need.</summary>
public sealed class DebugUiTestScene : DeveloperScene
{
    const int TriangleCapacity = 8192;

    [Layout] DebugUiManager uiManager = null!;

    DebugPrimitiveRenderer2D? _primitiveRenderer;

    protected override void Init()
    {
        base.Init();
        _primitiveRenderer = new DebugPrimitiveRenderer2D(Shader.Find("Debug/Text")!, Shader.Find("Debug/Textured")!, Font.Main!, Camera.Main!, TriangleCapacity);
        uiManager.Initialize(_primitiveRenderer);
        uiManager.Add(new DebugUiButton("テスト", 80, 50, false), 0, 0);
    }

    protected override void Format()
    {
        // The manager lets go of the renderer before it is disposed, and the null field then stops
        // OnUpdate and OnLateUpdate from using it.
        uiManager.RemoveAll();
        uiManager.Dispose();
        _primitiveRenderer?.Dispose();
        _primitiveRenderer = null;
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (_primitiveRenderer != null) uiManager.UpdatePerFrame(Time.Delta);
    }

    protected override void OnLateUpdate() => _primitiveRenderer?.LateUpdate();

    /// <summary>The common back button would lie below the controls.</summary>
    [Layout] void OnClickBack() => sceneManager.BackScene();
}
