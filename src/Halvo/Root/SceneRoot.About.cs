using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>What others must know of a screen, also before it opens: all of it stands in the root element of its layout.</summary>
public abstract partial class SceneRoot
{
    /// <summary>Without any, what plays goes on.</summary>
    [Layout] public SoundData.Bgm? music { get; private set; }

    /// <summary>The song of the player's faction takes the place of the music.</summary>
    [Layout] public bool playsFactionMusic { get; private set; }

    /// <summary>Links lay it on top of the present screen.</summary>
    [Layout] public bool opensOnTop { get; private set; }

    /// <summary>Links lead to it behind the comic transition.</summary>
    [Layout] public bool opensBehindComic { get; private set; }

    [Layout] public ScreenLock lockedBy { get; private set; }

    /// <summary>Title and line of the bar at the top. The content build puts them into the master data, under the name of the class.</summary>
    [Layout] public string headerTitle { get; private set; } = "";

    [Layout] public string headerLine { get; private set; } = "";

    /// <summary>The same for single views, each under a key of its own.</summary>
    [Layout] public List<ViewHeader> headers { get; private set; } = [];

    /// <summary>What the layout says of a screen, be it open or not. Null for one that has none.</summary>
    public static SceneRoot? About(Type? screen) => screen == null ? null : Layouts.OfScreen(screen.Name)?.Prototype.Get<SceneRoot>();

    public sealed class ViewHeader
    {
        [Layout] public string key { get; private set; } = "";
        [Layout] public string headerTitle { get; private set; } = "";
        [Layout] public string headerLine { get; private set; } = "";
    }
}
