using System;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The visible window.</summary>
sealed unsafe class SdlWindow : IDisposable
{
    SDL_Window* handle;
    SDL_Rect? before;

    public SdlWindow(string title, int width, int height)
    {
        var growth = Growth(width, height);
        handle = SdlVideo.CreateWindow(title, (int)(width * growth), (int)(height * growth), SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
    }

    public SDL_Window* Handle => handle;

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(handle, &width, &height);
            return (Math.Max(width, 1), Math.Max(height, 1));
        }
    }

    /// <summary>Pixels for each unit in which the system tells places in the window.</summary>
    public float Density => SDL_GetWindowPixelDensity(handle) is > 0 and var density ? density : 1;

    /// <summary>Asks the window itself: it may also have been filled from outside.</summary>
    /// <returns>Whether it fills the screen from now on.</returns>
    public bool ToggleFullScreen()
    {
        if ((SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0)
        {
            SDL_Rect now;
            SDL_GetWindowPosition(handle, &now.x, &now.y);
            SDL_GetWindowSize(handle, &now.w, &now.h);
            before = now;
            SDL_SetWindowFullscreen(handle, true);
            return true;
        }
        SDL_SetWindowFullscreen(handle, false);
        if (before is not { } place) return false;
        // Some window managers leave it as large as it was.
        SDL_SyncWindow(handle);
        place = Fit(place);
        SDL_SetWindowSize(handle, place.w, place.h);
        SDL_SetWindowPosition(handle, place.x, place.y);
        return false;
    }

    /// <summary>The screen on which the window lay may have gone since then, or become smaller.</summary>
    SDL_Rect Fit(SDL_Rect place)
    {
        SDL_Rect room;
        int top, left, bottom, right;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&place), &room)) return place;
        SDL_GetWindowBordersSize(handle, &top, &left, &bottom, &right);
        place.w = Math.Min(place.w, room.w - left - right);
        place.h = Math.Min(place.h, room.h - top - bottom);
        place.x = Math.Clamp(place.x, room.x + left, room.x + room.w - right - place.w);
        place.y = Math.Clamp(place.y, room.y + top, room.y + room.h - bottom - place.h);
        return place;
    }

    public void SetIcon(Pixels picture)
    {
        var rows = new Pixels(picture.Width, picture.Height, (Color32[])picture.Data.Clone());
        rows.Flip();
        fixed (Color32* start = rows.Data)
        {
            var surface = SDL_CreateSurfaceFrom(rows.Width, rows.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)start, rows.Width * sizeof(Color32));
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Pictures change with the display's own rhythm from now on.</summary>
    public void Synchronise() => SDL_GL_SetSwapInterval(1);

    public void Swap() => SDL_GL_SwapWindow(handle);

    /// <summary>Windows and X count a window in pixels, however small these are: it grows like the desktop's own texts, as far as there is room.</summary>
    static float Growth(int width, int height)
    {
        var display = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(display);
        SDL_Rect room;
        if (scale <= 1 || !SDL_GetDisplayUsableBounds(display, &room)) return 1;
        return Math.Clamp(0.9f * Math.Min((float)room.w / width, (float)room.h / height), 1, scale);
    }

    public void Dispose()
    {
        if (handle == null) return;
        SdlVideo.Release();
        SDL_DestroyWindow(handle);
        handle = null;
    }
}
