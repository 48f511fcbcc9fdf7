using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Lets the cameras draw: first those with a texture, then those of the window, each by order; overlays last.</summary>
sealed class DrawPart() : FramePart(FramePhase.Draw)
{
    static readonly Comparison<Camera> byOrder = static (a, b) =>
        a.Target == null != (b.Target == null) ? (a.Target == null ? 1 : -1)
        : a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.WakeNumber.CompareTo(b.WakeNumber);

    readonly List<Camera> cameras = [];
    DrawList? list;
    CameraPainter? painter;

    public override void Step(EngineHost host)
    {
        var device = host.Graphics;
        if (device != null && list == null) painter = new CameraPainter(list = new DrawList(device));
        cameras.Clear();
        for (var i = 0; i < Camera.All.Count; i++) cameras.Add(Camera.All[i]);
        cameras.Sort(byOrder);
        host.Stage?.Begin();
        var first = device != null && host.DrawsPicture ? FirstSeen(host.Stage!) : 0;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (!camera.IsActiveAndEnabled || !camera.IsReady) continue;
            if (device != null && (host.DrawsPicture && i >= first || camera.Target != null)) Draw(camera, device, host.Stage!);
            if (camera.RaiseRendered()) host.RunLayout();
        }
        if (device != null && host.DrawsPicture) DrawOverlays(host.Stage!);
    }

    /// <summary>The last camera that hides the pictures of all before it.</summary>
    int FirstSeen(Stage stage)
    {
        Renderables.Sort();
        var i = cameras.Count - 1;
        for (; i > 0 && cameras[i].Target == null; i--)
        {
            if (!cameras[i].IsActiveAndEnabled) continue;
            cameras[i].Describe(list!.View, new Vector2(stage.Target.Width, stage.Target.Height));
            if (painter!.HidesOthers(cameras[i])) return i;
        }
        return 0;
    }

    void Draw(Camera camera, GraphicsDevice device, Stage stage)
    {
        Renderables.Sort();
        var target = camera.Target is { } texture ? device.TargetOf(texture.Page) : stage.Target;
        camera.Describe(list!.View, new Vector2(target.Width, target.Height));
        list.Begin(camera, target);
        if (camera.ClearColor is { } color) device.Clear(color);
        if (StencilState.IsUsed) DrawMasks(camera, device);
        painter!.Draw(camera);
        for (var i = 0; i < camera.Commands.Count; i++) camera.Commands[i].DrawAll(list);
        list.End();
    }

    void DrawMasks(Camera camera, GraphicsDevice device)
    {
        device.ClearStencil();
        for (var i = 0; i < SpriteMask.All.Count; i++)
            if (camera.Shows(SpriteMask.All[i].Object.Layer)) SpriteMask.All[i].Draw(list!);
    }

    void DrawOverlays(Stage stage)
    {
        Renderables.Sort();
        var target = stage.Target;
        var matrix = Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 1e-5f) * Matrix4x4.CreateTranslation(-1, -1, 0);
        list!.View.Set(matrix, Vector3.Zero, Vector3.UnitZ, new Vector2(target.Width, target.Height));
        list.Begin(null, target);
        painter!.DrawOverlays();
        list.End();
    }
}
