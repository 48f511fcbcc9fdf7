namespace Engine;

/// <summary>Places canvases, lays out what was marked, then builds the meshes that have changed.</summary>
sealed class InterfacePart : FramePart
{
    const int SettlingFrames = 4;

    float seenSharpness;
    int settling;

    public InterfacePart(bool withPictures) : base(FramePhase.Layout)
    {
        GlyphAtlas.Begin(withPictures);
        AssetKinds.Register(PackKind.Font, source => FontFace.Read(source.Read()), (source, face) => Font.Of(face, source.Name));
        Canvas.Reset();
        Layout.Reset();
        Sharpness = 0;
    }

    /// <summary>Real pixels for each pixel of the stage. Follows the window when its size has settled: every letter is drawn anew for it.</summary>
    public static float Sharpness { get; private set; }

    public override void Step(EngineHost host)
    {
        if (seenSharpness != Screen.Sharpness) (seenSharpness, settling) = (Screen.Sharpness, Sharpness == 0 ? 0 : SettlingFrames);
        if (settling > 0) settling--;
        else Sharpness = seenSharpness;
        Run();
    }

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
