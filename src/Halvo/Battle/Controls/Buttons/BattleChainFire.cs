using System;
using Engine;

namespace Halvo;

/// <summary>A small fire of nine pictures.</summary>
public sealed class BattleChainFire : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const int Duration = 9;
    const int FrameRate = 30;

    [Layout] SpriteArray? asset = null;

    Image? _image;
    float _frame;
    bool _playing;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => asset == null;

    bool initialized => _image != null;

    /// <summary>Begins anywhere, so that fires beside each other do not burn in step.</summary>
    public void Play()
    {
        if (_playing) return;
        Initialize();
        _frame = Rng.Range(0f, Duration - 1f);
        _playing = true;
        _image!.Enabled = true;
    }

    public void Stop()
    {
        Initialize();
        _image!.Enabled = false;
        _playing = false;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (!_playing) return;
        _image!.Sprite = asset!.Sprites[Math.Min((int)_frame, Duration - 1)];
        _frame = MathUtil.Fmod(_frame + FrameRate * deltaTime, Duration);
    }

    public void Dispose() => (asset, _image, _playing) = (null, null, false);

    void Initialize()
    {
        if (!initialized) _image = Get<Image>();
    }
}
