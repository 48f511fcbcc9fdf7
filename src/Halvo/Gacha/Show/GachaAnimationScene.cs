/*
 * Takes a draw's result as the scene parameter and leads it through a show to the result scene.
 * Each way of playing ends in the private Play, which prepares the result scene and then calls the
 * subclass's PlayShow. The subclass has to see to it that OnCompleteAnimation is called at the
 * end, since the result scene stays hidden until then.
 */
using System.Collections.Generic;

namespace Halvo;

/// <summary>The frame around both shows: it fills the shelf, keeps it out of sight, plays, and hands over to it. The screen stays on meanwhile.</summary>
public abstract class GachaAnimationScene : SceneRoot
{
    static readonly string[] _soundNames =
    [
        "jingle_gacha_gear_low_rarity", "jingle_gacha_gear_medium_rarity", "jingle_gacha_gear_high_rarity", "jingle_gacha_skill_low_rarity",
        "jingle_gacha_skill_medium_rarity", "jingle_gacha_skill_high_rarity", "se_limit_break_star_off", "se_arena_star",
    ];

    protected GachaResultData _result { get; private set; } = null!;

    protected GachaResultScene? _resultScene { get; private set; }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // The parameter must be a GachaResultData; another type throws here, before anything is
        // played.
        _result = (GachaResultData)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        generalHeader.SetupCoinAndStone();
        SoundData.PlayBgm(GetType());
        SoundManager.Current?.StopAllSe();
        SoundManager.Current?.StopAllVoice();
        Play();
    }

    /// <summary>Again, for another draw.</summary>
    public void Play(GachaResultData result)
    {
        _result = result;
        Play();
    }

    /// <summary>The same draw once more.</summary>
    public void PlayAgain() => Play();

    protected abstract void PlayShow();

    protected virtual void OnCompleteAnimation() => _resultScene?.Play();

    protected override void Init()
    {
        base.Init();
        SoundData.LoadGachaSe();
        ApplicationManager.Instance.isNeverSleep = true;
    }

    protected override void Format()
    {
        base.Format();
        SoundData.UnloadGachaSe();
        ApplicationManager.Instance.isNeverSleep = false;
    }

    protected override void OnDestroy()
    {
        // Leaving in the middle of a show would otherwise keep the music lowered. Restore returns
        // at once if nothing was lowered.
        GachaMusic.Restore();
        base.OnDestroy();
    }

    protected override IEnumerable<string> GetSoundNames() => _soundNames;

    void Play()
    {
        // Looked up anew for each play. With no such scene active it is null, and the show runs
        // without filling or playing one.
        _resultScene = sceneManager.GetActiveScene<GachaResultScene>();
        _resultScene?.Setup(_result);
        _resultScene?.Hide();
        PlayShow();
    }
}
