using Engine;

namespace Halvo;

/// <summary>Lamps of a show in a row. Their sockets are always there; the owner says how clearly each light is seen.</summary>
public sealed class LampRow : BaseScript, IUiComponent
{
    [Layout] int count = 8;

    /// <summary>Below 0 the row grows to the left.</summary>
    [Layout] float pitch = 33;

    /// <summary>Seconds until the light runs on by itself; 0 leaves that to the owner.</summary>
    [Layout] float pace = 0;

    [Layout] Sprite? socket = null;
    [Layout] Sprite? light = null;

    Image[] _lights = [];
    float _time;

    public void SetAlpha(int lamp, float alpha) => _lights[lamp].Color = Color.White.WithAlpha(alpha);

    /// <summary>Every third lamp burns.</summary>
    public void LightThirds(int step, float offAlpha)
    {
        for (var i = 0; i < _lights.Length; i++) SetAlpha(i, (i + step) % 3 == 0 ? 1 : offAlpha);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _lights = new Image[count];
        for (var i = 0; i < count; i++)
        {
            Put(socket, i);
            _lights[i] = Put(light, i);
        }
    }

    protected override void OnUpdate()
    {
        if (pace == 0) return;
        var step = (int)(_time / pace);
        _time += Time.Delta;
        if ((int)(_time / pace) != step) LightThirds(step, 0);
    }

    Image Put(Sprite? sprite, int place)
    {
        var image = new SceneObject("Lamp", Object).Add<Image>();
        (image.Sprite, image.Touchable) = (sprite, false);
        image.SetNativeSize();
        image.Rect.X = place * pitch;
        return image;
    }
}
