using System;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window library and the one OpenGL context of the process. Hosts come and go, pictures stay usable.</summary>
static unsafe class SdlVideo
{
    static SDL_GLContextState* context;
    static SDL_Window* hidden;
    static string? failure;

    public static GraphicsDevice? Device { get; private set; }

    /// <summary>Starts the library; without a display, or for hosts that show nothing, the one that draws into memory is taken.
    /// The desktop calls the program by <paramref name="title"/>, in its list of windows and where one sets how loud each program is.</summary>
    public static void Start(string title, bool visible)
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0) return;
        TuneMemory();
        SDL_SetAppMetadata(title, null, title);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        var chosen = Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") ?? Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER");
        var free = string.IsNullOrEmpty(chosen) && OperatingSystem.IsLinux();
        if (free && !visible && StartInMemory()) return;
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return;
        var reason = SDL_GetError();
        if (!free || !StartInMemory()) throw new InvalidOperationException($"There is no display: {reason}");
        Log.Warning("There is no display: the game draws, but nobody sees it.");
    }

    static bool StartInMemory()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return true;
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        return false;
    }

    public static SDL_Window* CreateWindow(string title, int width, int height, SDL_WindowFlags flags)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        var window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        return window != null ? window : throw new InvalidOperationException($"No window with OpenGL can be opened: {SDL_GetError()}");
    }

    /// <summary>Makes the device draw into a window, or into textures only. Throws with a readable reason when there is no OpenGL 3.3.</summary>
    public static GraphicsDevice Use(SDL_Window* window)
    {
        if (failure != null) throw new NotSupportedException(failure);
        // The library forgets the context with the last window that can draw, so one of them stays.
        if (hidden == null) hidden = CreateWindow("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window == null) window = hidden;
        if (context == null)
        {
            context = SDL_GL_CreateContext(window);
            if (context == null) throw new NotSupportedException(failure = $"The game needs OpenGL 3.3, and this machine has none: {SDL_GetError()}");
        }
        if (!SDL_GL_MakeCurrent(window, context)) throw new InvalidOperationException($"The graphics device is in use elsewhere: {SDL_GetError()}");
        try
        {
            return Device ??= new GraphicsDevice(static name => SDL_GL_GetProcAddress(name));
        }
        catch (NotSupportedException error)
        {
            failure = error.Message;
            throw;
        }
    }

    /// <summary>Lets another thread use the device.</summary>
    public static void Release()
    {
        if (context != null) SDL_GL_MakeCurrent(null, null);
    }

    public static bool ShowMessage(string title, string text)
    {
        byte[] titleBytes = Encoding.UTF8.GetBytes(title + "\0"), textBytes = Encoding.UTF8.GetBytes(text + "\0");
        fixed (byte* first = titleBytes, second = textBytes)
            return SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, first, second, null);
    }

    public static void SleepUntil(long timestamp)
    {
        var left = (timestamp - Stopwatch.GetTimestamp()) * 1e9 / Stopwatch.Frequency;
        if (left > 0) SDL_DelayPrecise((ulong)left);
    }

    /// <summary>
    /// A software renderer takes and gives back megabytes in every frame; the C library would return them to the system
    /// and fetch them again page by page, which costs more than the drawing. Large pictures are taken apart from the rest: they leave no holes.
    /// </summary>
    static void TuneMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            const int trimThreshold = -1, topPad = -2, mapThreshold = -3;
            mallopt(mapThreshold, 1 << 18);
            mallopt(trimThreshold, 512 << 20);
            mallopt(topPad, 16 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library without this setting.
        }
    }

    /// <summary>Gives free memory back to the system, also what lies between used parts.</summary>
    public static void ReturnMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            KeepSmallPages();
            _ = malloc_trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with a way of its own.
        }
    }

    /// <summary>The system would soon fill the gaps between used parts again, to have pages of two megabytes.</summary>
    static void KeepSmallPages()
    {
        const int noHugePages = 15;
        foreach (var line in File.ReadLines("/proc/self/maps"))
        {
            if (!line.EndsWith("[heap]", StringComparison.Ordinal)) continue;
            var (dash, end) = (line.IndexOf('-'), line.IndexOf(' '));
            var from = nint.Parse(line.AsSpan(0, dash), NumberStyles.HexNumber);
            _ = madvise(from, nint.Parse(line.AsSpan(dash + 1, end - dash - 1), NumberStyles.HexNumber) - from, noHugePages);
            return;
        }
    }

    [DllImport("libc")]
    static extern int madvise(nint start, nint length, int advice);

    [DllImport("libc")]
    static extern int malloc_trim(nint kept);

    [DllImport("libc")]
    static extern int mallopt(int setting, int value);
}
