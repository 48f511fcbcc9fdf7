using System.Collections.Generic;

namespace Engine;

/// <summary>Shows a skeleton and plays its motions.</summary>
public partial class SkeletonAnimation : WorldRenderer
{
    static readonly List<SkeletonAnimation?> all = [];

    SkeletonData? data;
    SkeletonState? state;
    string skin = "";

    /// <summary>Exchanging it builds the figure anew; who listens to the state goes on listening.</summary>
    [Layout]
    public SkeletonData? Data
    {
        get => data.OrNull();
        set
        {
            if (data == value) return;
            data = value;
            Initialize();
        }
    }

    /// <summary>The name of the skin; the default one if empty.</summary>
    [Layout]
    public string SkinName
    {
        get => skin;
        set
        {
            skin = value ?? "";
            if (Skeleton != null) Skeleton.Skin = Skeleton.Data.FindSkin(skin);
        }
    }

    /// <summary>What plays from the beginning; nothing if empty.</summary>
    [Layout] public string FirstMotion { get; set; } = "";

    /// <summary>Whether the first motion goes on for ever.</summary>
    [Layout] public bool Loop { get; set; } = true;

    /// <summary>0 = stands still.</summary>
    [Layout] public float TimeScale { get; set; } = 1;

    [Layout]
    public Color Color
    {
        get;
        set
        {
            field = value;
            if (Skeleton != null) Skeleton.Color = value;
        }
    } = Color.White;

    /// <summary>The living figure; null without data.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>Null without data.</summary>
    public SkeletonState? State => Skeleton == null ? null : state;

    /// <summary>Builds the figure anew from its data: set-up pose, first motion.</summary>
    public void Initialize()
    {
        Skeleton = null;
        if (Data is not { } present)
        {
            state?.Clear();
            return;
        }
        Skeleton = new Skeleton(present) { Color = Color, Skin = present.FindSkin(skin) };
        if (state == null) state = new SkeletonState(Skeleton);
        else state.Use(Skeleton);
        if (FirstMotion.Length > 0) state.Set(FirstMotion, Loop);
        Skeleton.UpdateWorld();
    }

    public Bone? FindBone(string name) => Skeleton?.FindBone(name);

    /// <summary>Goes on in time and moves the bones; the engine does it once a frame.</summary>
    public void Advance(float seconds)
    {
        if (Skeleton is not { } figure) return;
        state!.Advance(seconds * TimeScale);
        figure.UpdateWorld();
    }

    internal static void Reset() => all.Clear();

    internal static void StepAll()
    {
        all.RemoveAll(static item => item == null);
        var count = all.Count;
        for (var i = 0; i < count; i++) all[i]?.Advance(Time.Delta);
    }

    protected override void OnCreate()
    {
        if (Skeleton == null) Initialize();
        else if (State is { Current: null } && FirstMotion.Length > 0) state!.Set(FirstMotion, Loop);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        all.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        var index = all.IndexOf(this);
        if (index >= 0) all[index] = null;
    }
}
