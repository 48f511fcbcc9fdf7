using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The flame around an enraged boss, or around everybody after a burst.</summary>
public sealed class BattleAvatarFire : Component, IPerFrameUpdatableComponent
{
    const float FrameRate = 30;
    const float StartStartFrame = 61;
    const float StartEndFrame = 78;
    const float EndStartFrame = 107;
    const float EndEndFrame = 120;

    /// <summary>The point of the drawing, in pixels, that stands on the fighter.</summary>
    static readonly Vector2 origin = new(253, 347);

    static readonly AfterEffectsCurveVector2 startPosition = new([61, 65, 78], [258, 258, 253], [347, 347, 337]);
    static readonly AfterEffectsCurveVector2 startScale = new([61, 65, 67, 69, 73, 78], [0, 1.8f, 1.475f, 1.3f, 1.3f, 1.3f], [0, 1.8f, 1.675f, 1.3f, 1.3f, 1.3f]);
    static readonly AfterEffectsCurveFloat startRotation = new([61, 65, 78], [0, 0, 20]);
    static readonly AfterEffectsCurveVector2 endPosition = new([107, 118], [253, 258], [337, 347]);
    static readonly AfterEffectsCurveFloat endScale = new([107, 115, 116, 118], [1.3f, 1.3f, 1.2f, 1.8f]);
    static readonly AfterEffectsCurveFloat endRotation = new([107, 115], [20, 20]);
    static readonly AfterEffectsCurveFloat endOpacity = new([115, 120], [1, 0]);

    [Layout] Sprite[] buchikireSprites = [];
    [Layout] Sprite[] chainBurstSprites = [];
    [Layout] SpriteRenderer flame = null!;
    [Layout] Placement animRoot = null!;

    State state = State.Loop;
    Sprite[] sprites = [];
    float frame;
    float stateFrame;

    enum State { Start, Loop, End }

    public enum Type { Buchikire = 0, Burst = 1 }

    public Type type { get; private set; } = Type.Burst;

    /// <summary>Burns on while the game stands still.</summary>
    public bool inRealtime { get; set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup() => (type, state) = (Type.Burst, State.Loop);

    public void Play(Type type)
    {
        this.type = type;
        sprites = type == Type.Burst ? chainBurstSprites : buchikireSprites;
        Debug.Assert(sprites.Length > 0, "炎の画像がない");
        (state, stateFrame, frame) = (State.Start, StartStartFrame, Rng.Range(0, sprites.Length));
        (flame.Enabled, flame.Color) = (sprites.Length > 0, Color.White);
        Place(startPosition.Get(stateFrame), startScale.Get(stateFrame), startRotation.Get(stateFrame));
    }

    public void Stop()
    {
        if (state != State.End) (state, stateFrame) = (State.End, EndStartFrame);
    }

    public void SetSortingOrder(int value) => flame.Order = value;

    public void UpdatePerFrame(float deltaTime)
    {
        if (!flame.Enabled || sprites.Length == 0) return;
        var step = (inRealtime ? Time.UnscaledDelta : deltaTime) * FrameRate;
        frame = (frame + step) % sprites.Length;
        flame.Sprite = sprites[(int)frame];
        if (state == State.Start)
        {
            Place(startPosition.Get(stateFrame), startScale.Get(stateFrame), startRotation.Get(stateFrame));
            stateFrame += step;
            if (stateFrame >= StartEndFrame) (state, stateFrame) = (State.Loop, 0);
        }
        else if (state == State.End)
        {
            Place(endPosition.Get(stateFrame), new Vector2(endScale.Get(stateFrame)), endRotation.Get(stateFrame));
            flame.Color = Color.White.WithAlpha(endOpacity.Get(stateFrame));
            stateFrame += step;
            flame.Enabled = stateFrame < EndEndFrame;
        }
    }

    public void Dispose()
    {
        IsDisposed = true;
        if (!flame.IsGone()) flame.Enabled = false;
    }

    void Place(Vector2 position, Vector2 scale, float rotation)
    {
        var way = (position - origin) * MathUtil.PerPixelToWorldScale;
        animRoot.LocalPosition = new Vector3(way.X, -way.Y, 0);
        animRoot.LocalScale = new Vector3(scale, 1);
        animRoot.LocalAngles = new Vector3(0, 0, -rotation);
    }
}
