using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A window on the desktop. Places of pointers are turned into those of the stage, bars left out.</summary>
sealed unsafe class SdlPlatform(SdlWindow window, Func<Stage?> stage) : IPlatform
{
    /// <summary>In nanoseconds; what a window manager needs to hand a click on again.</summary>
    const ulong CopyDelay = 5_000_000;

    readonly List<long> fingers = [];
    readonly ClickFilter clicks = new();

    public SdlWindow Window => window;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public void StartTextInput(Area caret)
    {
        var shown = stage()?.Shown ?? (0, 0, Screen.Width, Screen.Height);
        var scale = shown.Width / (window.Density * Screen.Width);
        var top = window.PixelSize.Height - shown.Y - shown.Height;
        var place = new SDL_Rect
        {
            x = (int)(shown.X / window.Density + caret.X * scale),
            y = (int)(top / window.Density + (Screen.Height - caret.Top) * scale),
            w = (int)(caret.Width * scale),
            h = (int)(caret.Height * scale),
        };
        SDL_SetTextInputArea(window.Handle, &place, 0);
        if (!SDL_TextInputActive(window.Handle)) SDL_StartTextInput(window.Handle);
    }

    public void StopTextInput()
    {
        if (SDL_TextInputActive(window.Handle)) SDL_StopTextInput(window.Handle);
    }

    public void Pump(EngineHost host)
    {
        var start = SDL_GetTicksNS();
        SDL_Event e;
        while (SDL_PollEvent(&e)) Handle(e, host);
        // An event has the time at which it is read: after a long frame a copy would pass for a new click.
        if (!clicks.MayRepeat(start)) return;
        var end = SDL_GetTicksNS() + CopyDelay;
        while (SDL_GetTicksNS() < end)
            if (SDL_WaitEventTimeout(&e, 1)) Handle(e, host);
    }

    /// <summary>Sleeps until something happens; for the time in which no frame runs.</summary>
    public void Wait(EngineHost host)
    {
        SDL_Event e;
        if (SDL_WaitEventTimeout(&e, 250)) Handle(e, host);
    }

    public void Dispose() => window.Dispose();

    void Handle(in SDL_Event e, EngineHost host)
    {
        var input = host.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                host.WantEnd();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                host.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                host.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.Post(new InputRecord(InputKind.FocusLost));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.which != SDL_TOUCH_MOUSEID:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID:
                if (Button(e.button.button) == 0 && !clicks.Takes(e.button.down, e.button.timestamp, new Vector2(e.button.x, e.button.y))) break;
                var kind = e.button.down ? InputKind.PointerDown : InputKind.PointerUp;
                Press(input, new InputRecord(kind) { Pointer = Button(e.button.button), Position = ToStage(e.button.x, e.button.y), Modifiers = Held });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                input.Post(new InputRecord(InputKind.PointerMove) { Position = ToStage(e.motion.x, e.motion.y), Modifiers = Held });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Post(new InputRecord(InputKind.Wheel) { Wheel = new Vector2(e.wheel.x, e.wheel.y), Position = ToStage(e.wheel.mouse_x, e.wheel.mouse_y), Modifiers = Held });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                HandleFinger(e.Type, e.tfinger, input);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when FillsScreen(e.key):
                if (!e.key.repeat) Preferences.Set(EngineHost.FullScreenKey, window.ToggleFullScreen() ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.Post(new InputRecord(e.key.down ? InputKind.KeyDown : InputKind.KeyUp) { Key = SdlKeys.Read(e.key.key), Modifiers = SdlKeys.Read(e.key.mod), Repeated = e.key.repeat });
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Post(new InputRecord(InputKind.Text) { Text = Marshal.PtrToStringUTF8((nint)e.text.text) ?? "" });
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                HandleComposition(e.edit, input);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                host.RaiseLowMemory();
                break;
        }
    }

    static bool FillsScreen(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    void HandleFinger(SDL_EventType type, in SDL_TouchFingerEvent finger, RawInput input)
    {
        var id = (long)finger.fingerID;
        var place = fingers.IndexOf(id);
        if (place < 0 && (place = fingers.IndexOf(0)) < 0)
        {
            place = fingers.Count;
            fingers.Add(0);
        }
        fingers[place] = id;
        var size = window.PixelSize;
        var position = ToStage(finger.x * size.Width / window.Density, finger.y * size.Height / window.Density);
        var kind = type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => InputKind.PointerDown,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => InputKind.PointerMove,
            SDL_EventType.SDL_EVENT_FINGER_UP => InputKind.PointerUp,
            _ => InputKind.PointerLost,
        };
        // 1 and 2 are mouse buttons.
        Press(input, new InputRecord(kind) { Pointer = place == 0 ? 0 : place + 2, Position = position, Modifiers = Held });
        if (kind is InputKind.PointerUp or InputKind.PointerLost) fingers[place] = 0;
    }

    /// <summary>Nothing can be touched on the bars beside the stage: no shield reaches as far.</summary>
    static void Press(RawInput input, in InputRecord record)
    {
        var (x, y) = (record.Position.X, record.Position.Y);
        if (record.Kind != InputKind.PointerDown || (x >= 0 && y >= 0 && x < Screen.Width && y < Screen.Height)) input.Post(record);
    }

    static void HandleComposition(in SDL_TextEditingEvent edit, RawInput input)
    {
        var text = Marshal.PtrToStringUTF8((nint)edit.text) ?? "";
        var start = ToUnits(text, edit.start);
        input.Post(new InputRecord(InputKind.Composition) { Text = text, SelectionStart = start, SelectionLength = ToUnits(text, edit.start + Math.Max(edit.length, 0)) - start });
    }

    /// <summary>The library counts whole characters, we count UTF-16 units.</summary>
    static int ToUnits(string text, int characters)
    {
        var place = 0;
        for (; characters > 0 && place < text.Length; characters--) place += char.IsSurrogatePair(text, place) ? 2 : 1;
        return place;
    }

    static KeyModifiers Held => SdlKeys.Read(SDL_GetModState());

    /// <summary>Only the left one is a finger; those at the side mean as little as the right one.</summary>
    static int Button(byte button) => button switch { 1 => 0, 3 => 1, _ => 2 };

    Vector2 ToStage(float x, float y)
    {
        var density = window.Density;
        var shown = stage()?.Shown ?? (0, 0, Screen.Width, Screen.Height);
        var fromBottom = window.PixelSize.Height - y * density;
        return new Vector2((x * density - shown.X) * Screen.Width / shown.Width, (fromBottom - shown.Y) * Screen.Height / shown.Height);
    }
}
