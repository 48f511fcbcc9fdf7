using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The leader calls one line over the map, and falls silent again.</summary>
public sealed class FactionMapTopSerifBalloon : BaseScript
{
    const double ReadSeconds = 5;

    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon balloon = null!;

    Tween? _later;

    public void AutoPlay(string key, System.Action? onEnd = null)
    {
        HideImmediately();
        if (MyUserData.Instance!.GetFactionData() is not { } faction) return;
        balloon.SetSerif(NpcWordsMasterData.GetData(key, faction.leaderNpcId));
        balloon.Show().OnComplete(() => balloon.Play(characterImage, faction.leaderNpcId));
        _later = Tweens.Delay(ReadSeconds, () =>
        {
            balloon.Hide();
            onEnd?.Invoke();
        }).Target(this);
    }

    public void HideImmediately()
    {
        _later?.Kill();
        _later = null;
        balloon.HideImmediately();
    }

    protected override void Init()
    {
        base.Init();
        balloon.HideImmediately();
        if (MyUserData.Instance?.GetFactionData() is { } faction) characterImage.SetupByNpcId(faction.leaderNpcId);
    }
}
