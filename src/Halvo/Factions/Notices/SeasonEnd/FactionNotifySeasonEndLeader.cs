using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The leader of the winners, nailed down by two stamps.</summary>
public sealed class FactionNotifySeasonEndLeader : BaseScript
{
    readonly PictureSlot _home = new();
    readonly PictureSlot _emblem = new();

    [Layout] NotifyWipe wipe = null!;
    [Layout] Image homeBg = null!;
    [Layout] Image shade = null!;
    [Layout] UiRect leaderRoot = null!;
    [Layout] CharacterImage leaderImage = null!;
    [Layout] UiRect plate = null!;
    [Layout] Image emblem = null!;
    [Layout] Text season = null!;
    [Layout] Text faction = null!;
    [Layout] WhiteoutImage sei = null!;
    [Layout] WhiteoutImage ha = null!;
    [Layout] UiRect stage = null!;

    int _npcId;

    /// <summary>Stands ready behind the board of scores.</summary>
    public void Setup(int factionId, int seasonNumber)
    {
        Object.Active = true;
        wipe.Prepare();
        _npcId = FactionData.Get(factionId)!.leaderNpcId;
        season.Value = $"シーズン{seasonNumber}";
        faction.Value = FactionData.GetName(factionId);
        shade.Color = FactionData.GetToneColor(factionId) with { A = 0.35f };
        leaderRoot.LocalScale = default;
        plate.Y = -300;
        foreach (var stamp in new[] { sei, ha }) stamp.Object.Active = false;
        _home.LoadInto(homeBg, _ => FactionData.LoadHomeBgAsync(homeBg.Object, factionId));
        _emblem.LoadInto(emblem, token => FactionData.LoadFactionEmblemAsync(Object, factionId, FactionData.FactionEmblemType.Size110x110, token));
        leaderImage.SetupByNpcId(_npcId);
    }

    public IEnumerator Play()
    {
        BaseScene.PlaySe("jingle_phase_win");
        yield return new Sequence().Wait(4 * Const.spf).Append(leaderRoot.ScaleTo(1, 8 * Const.spf).Ease(Ease.OutBack)).Join(plate.MoveYTo(0, 8 * Const.spf).Ease(Ease.OutBack)).Wait(10 * Const.spf)
            .Append(Stamp(sei)).Wait(6 * Const.spf).Append(Stamp(ha));
        var word = NpcWordsMasterData.GetData("season_end_domination", _npcId);
        if (word.GetPlayVoiceName() is { Length: > 0 } voice) SoundManager.Current?.PlayVoice(voice, word.npcId);
        yield return new WaitSeconds((float)(70 * Const.spf));
        yield return wipe.Play();
        Object.Active = false;
    }

    protected override void OnDestroy()
    {
        _home.Dispose();
        _emblem.Dispose();
        base.OnDestroy();
    }

    /// <summary>Lands white from close before the eyes; the whole stage feels it.</summary>
    Sequence Stamp(WhiteoutImage image) => new Sequence()
        .Call(() =>
        {
            image.Object.Active = true;
            image.additiveColorFloat = 1;
            image.Rect.LocalScale = new(1.5f);
        })
        .Append(image.Rect.ScaleTo(1, 0.2).Ease(Ease.InQuad)).Join(image.TweenTo(static shown => shown.additiveColorFloat, static (shown, value) => shown.additiveColorFloat = value, 0f, 0.2))
        .Call(static () => BaseScene.PlaySe("se_drum_attack"))
        .Append(stage.MoveTo(6, -6, Const.spf)).Append(stage.MoveTo(-4, 4, Const.spf)).Append(stage.MoveTo(0, 0, Const.spf));
}
