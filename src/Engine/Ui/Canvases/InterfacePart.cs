namespace Engine;

/// <summary>Places canvases, lays out what was marked, then builds the meshes that have changed.</summary>
sealed class InterfacePart : FramePart
{
    public InterfacePart(bool withPictures) : base(FramePhase.Layout)
    {
        GlyphAtlas.Begin(withPictures);
        Canvas.Reset();
        Layout.Reset();
    }

    public override void Step(EngineHost host) => Run();

    /// <summary>May run again within a frame, for what changed between two cameras.</summary>
    public static void Run()
    {
        GlyphAtlas.Tidy();
        var canvases = Canvas.All;
        for (var i = 0; i < canvases.Count; i++) canvases[i].Fit();
        Layout.Run();
        for (var i = 0; i < canvases.Count; i++) canvases[i].Prepare();
        GlyphAtlas.Flush();
    }
}
