using System;

namespace Engine;

/// <summary>A clip with the objects that it moves.</summary>
internal sealed class BoundClip
{
    readonly ClipTrack[] tracks;
    readonly EngineObject?[] targets;

    public BoundClip(Clip clip, ClipTrack[] tracks, SceneObject root)
    {
        Clip = clip;
        this.tracks = tracks;
        targets = Array.ConvertAll(tracks, track => track.FindTarget(root));
    }

    public Clip Clip { get; }

    /// <summary>Something that was found has gone since.</summary>
    public bool IsStale => Array.Exists(targets, static target => target is { Gone: true });

    public void Pose(float time)
    {
        for (var i = 0; i < tracks.Length; i++)
        {
            if (targets[i] is not { Gone: false } target) continue;
            try
            {
                tracks[i].Write(target, time);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                targets[i] = null;
            }
        }
    }
}
