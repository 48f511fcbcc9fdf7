using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Rendering;

/// <summary>
/// Owns the texture of an atlas and copies pictures into it: once in the next frame, all that have been asked for by then. The
/// texture is replaced when the atlas grows; ask for it each time.
/// </summary>
public sealed class BlitPipeline : IDisposable
{
    /// <summary>The texture takes memory only for the rows that are in use, so many at a time.</summary>
    const int RowStep = 128;

    static readonly List<BlitPipeline> Active = [];
    static PipelineUpdateManager? updateManager;

    readonly Queue<BlitInstruction> instructions = new(64);
    int width;
    int height;
    int rows;

    static BlitPipeline() => EngineHost.Reset += () =>
    {
        Active.Clear();
        updateManager = null;
    };

    BlitPipeline(string name, int width, int height)
    {
        (Name, this.width, this.height) = (name, width, height);
        Target = new RenderTexture(width, height, name);
    }

    public string Name { get; }

    /// <summary>Null after the end.</summary>
    public RenderTexture? Target { get; private set; }

    /// <summary>Raised when the asked copies have been made; with true when the texture was replaced.</summary>
    public ContentChangedNotification<BlitPipeline> TargetContentChanged { get; } = new();

    public static BlitPipeline CreatePipeline(string name, int targetInitialWidth, int targetInitialHeight, DynamicSpriteTextureFormat textureFormat)
    {
        if (!Enum.IsDefined(textureFormat)) throw new ArgumentException("Unknown texture format: " + textureFormat);
        var pipeline = new BlitPipeline(name, targetInitialWidth, targetInitialHeight);
        Active.Add(pipeline);
        return pipeline;
    }

    /// <summary>Makes all copies that are still waiting, now.</summary>
    public static void EnsureContentsUpToDate()
    {
        foreach (var pipeline in Active.ToArray()) pipeline.Process();
        if (!updateManager.IsGone()) updateManager.Enabled = false;
    }

    public void PushDrawInstruction(Texture sourceTexture, Area sourceUv, Area destination, Material? material) =>
        Push(BlitInstruction.Obtain(sourceTexture, sourceUv, destination, default, material));

    public void PushDrawDebugInstruction(Texture guidelineTexture, Area destination) =>
        Push(BlitInstruction.Obtain(guidelineTexture, new Area(0, 0, 1, 1), destination, new Border(2, 2, 2, 2), null));

    /// <summary>What lies in the texture stays where it is, counted from the lower left corner.</summary>
    public void PushExpandInstruction(int expandedWidth, int expandedHeight)
    {
        (width, height) = (expandedWidth, expandedHeight);
        EnsurePipelineStarted();
    }

    public void Dispose()
    {
        if (!Active.Remove(this)) return;
        while (instructions.TryDequeue(out var dropped)) dropped.Return();
        Target!.Destroy();
        Target = null;
    }

    void Push(BlitInstruction instruction)
    {
        instructions.Enqueue(instruction);
        EnsurePipelineStarted();
    }

    void Process()
    {
        if (Target == null || instructions.Count == 0 && Target.Width == width && Target.Height == height) return;
        var needed = Math.Min((HighestRow() + RowStep - 1) / RowStep * RowStep, height);
        var isReplaced = Target.Width != width || Target.Height != height || needed > rows;
        if (isReplaced) Grow(Target, needed);
        while (instructions.TryDequeue(out var next))
        {
            var area = next.Destination;
            if (!next.Texture.IsGone()) Target.Draw(next.Texture, area with { Y = height - area.Y - area.Height }, next.Source, next.Border, next.Material);
            next.Return();
        }
        Guard.Run(() => TargetContentChanged.Notify(this, isReplaced));
    }

    int HighestRow()
    {
        var highest = rows;
        foreach (var next in instructions) highest = Math.Max(highest, (int)MathF.Ceiling(next.Destination.Top));
        return highest;
    }

    void Grow(RenderTexture old, int needed)
    {
        Target = new RenderTexture(width, height, Name);
        Target.Narrow(0, needed);
        if (rows > 0) Target.Draw(old, new Area(0, height - rows, old.Width, rows), new Area(0, 0, 1, (float)rows / old.Height));
        rows = needed;
        old.Destroy();
    }

    static void EnsurePipelineStarted()
    {
        if (updateManager.IsGone())
        {
            var host = new SceneObject("_" + typeof(PipelineUpdateManager).FullName) { HideFlags = HideFlags.Hidden | HideFlags.NotSaved | HideFlags.NotUnloaded };
            World.KeepAlive(host);
            updateManager = host.Add<PipelineUpdateManager>();
        }
        updateManager.Enabled = true;
    }

    sealed class PipelineUpdateManager : Component
    {
        protected override void OnUpdate() => EnsureContentsUpToDate();
    }
}
