/*
 * Collects what the text says about one layer until AddTo turns it into named curves of a
 * resource. Track gives out a new, empty track at each call, so movements of one property stay
 * apart until AddTo combines them. Switches holds plain frames instead and becomes the visibility
 * curve. AddTo also marks in Layer.Curves which curves exist.
 */
using System.Collections.Generic;
using System.Numerics;

namespace Halvo;

/// <summary>A layer while its text is being read: what it is, and all movements that add up to its curves.</summary>
sealed class CompositionDraft(CompositionLayer layer, int offset)
{
    /// <summary>
    /// Visibility is left out, since it comes from Switches and not from tracks.
    /// </summary>
    static readonly CompositionCurves[] moving = [CompositionCurves.Position, CompositionCurves.Scale, CompositionCurves.Rotation, CompositionCurves.Opacity, CompositionCurves.Size];

    readonly Dictionary<CompositionCurves, List<CompositionTrack>> tracks = [];

    public CompositionLayer Layer { get; } = layer;

    /// <summary>The frame from which all its times count.</summary>
    public int Offset { get; set; } = offset;

    /// <summary>Frames at which it appears and disappears by turns.</summary>
    public List<int> Switches { get; } = [];

    public IEnumerable<CompositionTrack> Tracks
    {
        get
        {
            foreach (var list in tracks.Values)
                foreach (var track in list) yield return track;
        }
    }

    /// <summary>A further movement of one property.</summary>
    public CompositionTrack Track(CompositionCurves property)
    {
        if (!tracks.TryGetValue(property, out var list)) tracks[property] = list = [];
        list.Add(new CompositionTrack());
        return list[^1];
    }

    public void AddTo(AfterEffectsResource resource)
    {
        foreach (var property in moving)
            if (tracks.TryGetValue(property, out var list)) Add(resource, property, list);
        if (Switches.Count == 0) return;
        var times = new List<int>(Switches);
        // The curve gets a key at frame 0, so that it also says what holds before the first
        // switch.
        if (times[0] != 0) times.Insert(0, 0);
        var values = new bool[times.Count];
        // Values alternate, and the first switch turns the layer on: switches 12, 60 give times 0,
        // 12, 60 with false, true, false; switches 0, 48 keep their times and give true, false.
        for (var i = 0; i < values.Length; i++) values[i] = i % 2 == (Switches[0] == 0 ? 0 : 1);
        resource.AddBool(Layer.Name + "_visibility", times, values);
        Layer.Curves |= CompositionCurves.Visibility;
    }

    void Add(AfterEffectsResource resource, CompositionCurves property, List<CompositionTrack> list)
    {
        // The standing value goes into the combination, with the factor flag for the two held in
        // percent. Size starts from zero, so the standing size is not passed on. Rotation and
        // opacity fill both parts with one number, and only x is read from them below.
        var (start, factor) = property switch
        {
            CompositionCurves.Position => (Layer.Position, false),
            CompositionCurves.Scale => (Layer.Scale, true),
            CompositionCurves.Rotation => (new Vector2(Layer.Rotation), false),
            CompositionCurves.Opacity => (new Vector2(Layer.Opacity), true),
            _ => (Vector2.Zero, false),
        };
        var track = CompositionTrack.Combine(list, start, factor);
        var times = track.Keys.ConvertAll(static key => key.Frame);
        var x = track.Keys.ConvertAll(static key => key.Value.X);
        var y = track.Keys.ConvertAll(static key => key.Value.Y);
        var name = Layer.Name + "_" + property.ToString().ToLowerInvariant();
        Layer.Curves |= property;
        if (property == CompositionCurves.Position) resource.AddPosition(name, times, x, y);
        else if (property == CompositionCurves.Size) resource.AddSize(name, times, x, y);
        else if (property == CompositionCurves.Rotation) resource.AddRotation(name, times, x);
        else if (property == CompositionCurves.Opacity) resource.AddOpacity(name, times, x);
        else resource.AddScale(name, times, x, y);
    }
}
