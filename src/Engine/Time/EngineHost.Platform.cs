using System;
using System.Diagnostics;
using System.Threading;

namespace Engine;

public sealed partial class EngineHost
{
    /// <summary>The preference that remembers whether the player lets the window fill the screen.</summary>
    public const string FullScreenKey = "full_screen";

    SdlPlatform? desktop;
    volatile bool wantsEnd;

    /// <summary>What the player or a test did in this frame.</summary>
    public RawInput Input { get; } = new();

    public IPlatform Platform { get; private set; } = new HeadlessPlatform();

    /// <summary>Why nothing can be drawn, readable for the player; null when all is well.</summary>
    public string? GraphicsError { get; private set; }

    /// <summary>Draw calls since the start of the process.</summary>
    public int DrawCalls => Graphics?.DrawCalls ?? 0;

    /// <summary>Memory of all pictures on the device, in bytes.</summary>
    public long PictureBytes => Graphics?.Bytes ?? 0;

    internal GraphicsDevice? Graphics { get; private set; }

    internal Stage? Stage { get; private set; }

    /// <summary>Runs frames in real time until the game quits. While the window is minimised none runs.</summary>
    public void Run()
    {
        desktop?.Window.Synchronise();
        var last = Stopwatch.GetTimestamp();
        var due = last;
        while (!HasQuit)
        {
            if (wantsEnd)
            {
                Quit();
                return;
            }
            var nominal = Stopwatch.Frequency / Time.TargetRate;
            if (Paused)
            {
                desktop?.Wait(this);
                last = due = Stopwatch.GetTimestamp() - nominal;
                continue;
            }
            var now = Stopwatch.GetTimestamp();
            Step((float)((double)(now - last) / Stopwatch.Frequency));
            last = now;
            due = Math.Max(due + nominal, Stopwatch.GetTimestamp() - nominal);
            SdlVideo.SleepUntil(due);
        }
    }

    /// <summary>Ends <see cref="Run"/> before the next frame. May be called from any thread; false if it was wanted already.</summary>
    public bool WantEnd() => !Interlocked.Exchange(ref wantsEnd, true);

    /// <summary>What the desktop shows for the window, where there is one.</summary>
    public void SetIcon(Pixels picture) => desktop?.Window.SetIcon(picture);

    /// <summary>For what goes wrong before there is an engine.</summary>
    public static bool ShowMessage(string title, string text) => SdlVideo.ShowMessage(title, text);

    /// <summary>Shows a message in a window of its own until the player has closed it. False where there is no display.</summary>
    public bool ShowMessage(string text) => Options.Window && SdlVideo.ShowMessage(Options.Title, text);

    /// <summary>Another size for the picture of a program without a window.</summary>
    public void Resize(int width, int height) => Stage?.Resize(width, height);

    /// <summary>Whoever looks at the game only now and then saves most of the work by leaving this off: <see cref="Capture"/> draws for itself.</summary>
    public bool DrawsPicture { get; set; } = true;

    /// <summary>The picture as it was last drawn, in the real pixels of the stage.</summary>
    public Pixels Capture()
    {
        if (Stage is not { } stage) throw new InvalidOperationException(GraphicsError ?? "This host draws no pictures.");
        // A window's picture is lost when it is shown, so it is drawn once more.
        if (stage.IsShown || !DrawsPicture)
        {
            var kept = DrawsPicture;
            DrawsPicture = true;
            Run(FramePhase.Draw);
            DrawsPicture = kept;
        }
        return stage.Read();
    }

    /// <summary>Waits until the device has drawn everything: for measurements.</summary>
    public void FinishPicture() => Graphics?.Gl.Finish();

    /// <summary>Lays out and builds again what has changed within the frame.</summary>
    internal void RunLayout() => Run(FramePhase.Layout);

    void ResetDrawing()
    {
        Screen.Reset(Options);
        Camera.Reset();
        Renderables.Reset();
        SpriteMask.Reset();
        ParticleSystem.Reset();
        TexturePage.Waiting.Clear();
    }

    void OpenPlatform()
    {
        if (!Options.Window && !Options.Graphics) return;
        try
        {
            var size = Screen.Window;
            SdlVideo.Start(Options.Title, Options.Window);
            if (Options.Window)
            {
                var window = new SdlWindow(Options.Title, size.Width, size.Height);
                Platform = desktop = new SdlPlatform(window, () => Stage);
                if (Preferences.GetInt(FullScreenKey) != 0) window.ToggleFullScreen();
            }
            if (Options.Graphics) OpenStage(size);
        }
        catch (Exception error) when (error is InvalidOperationException or NotSupportedException or DllNotFoundException)
        {
            GraphicsError = error.Message;
            Log.Warning(error.Message);
        }
    }

    unsafe void OpenStage((int Width, int Height) size)
    {
        Graphics = SdlVideo.Use(desktop != null ? desktop.Window.Handle : null);
        Graphics.ForgetTarget();
        Stage = new Stage(Graphics, desktop?.Window, size);
        Stage.Fit();
    }

    void CloseGraphics()
    {
        Stage?.Dispose();
        if (Graphics != null) SdlVideo.Release();
        Stage = null;
        Graphics = null;
        Platform.Dispose();
    }
}
