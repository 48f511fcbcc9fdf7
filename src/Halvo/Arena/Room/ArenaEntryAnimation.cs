using Engine;

namespace Halvo;

/// <summary>Words that run along the sign until a room has been found.</summary>
public sealed class ArenaEntryAnimation : BaseScript
{
    const float StepSeconds = 0.1f;
    const int StepsPerPicture = 32;

    [Layout] SceneObject root = null!;
    [Layout] UiRect[] images = [];

    float _waited;
    int _step;

    public void Show() => root.Active = true;

    public void Hide() => root.Active = false;

    protected override void Init()
    {
        base.Init();
        Hide();
    }

    protected override void OnUpdate()
    {
        if (!root.Active || (_waited += Time.Delta) < StepSeconds) return;
        _waited = 0;
        _step = (_step + 1) % StepsPerPicture;
        var width = images[0].Width;
        for (var i = 0; i < images.Length; i++) images[i].X = width * (i - _step / (float)StepsPerPicture);
    }
}
