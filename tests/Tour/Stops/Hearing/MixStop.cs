using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Hearing;

/// <summary>
/// Starts the game as a new player does and listens: music, effects and a voice stand in the mix, each at its moment, also what
/// had to be downloaded first.
/// </summary>
public sealed class MixStop : Stop
{
    public override string Name => "sound-mix";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var ear = new Ear(visitor);
        var splash = visitor.Await<SplashAnimation>();
        visitor.WaitUntil(() => splash.currentFrame >= 85, "the maker's sign");
        var sign = ear.Now;
        visitor.Wait(1);
        var title = ear.Now;
        visitor.Tap(568, 320);
        visitor.Wait(0.5f);
        double tap;
        var top = visitor.Await<TopScene>();
        // On a busy machine a tap may last too long for the title.
        var tries = 0;
        do
        {
            tap = ear.Now;
            visitor.Tap(568, 320);
        }
        while (!visitor.Host.StepUntil(() => top.isStartButtonClicked, 0.4f) && ++tries < 10);
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms");
        visitor.Wait(1);
        var agreement = ear.Now;
        visitor.EnterFromTerms();
        BaseScene.StopAllSound();
        var load = BaseScene.instance!.soundManager!.Prefetch(["bgm_mypage", "cv_11001_call"]);
        visitor.WaitUntil(() => load.IsCompleted, "the sounds load");
        visitor.Wait(1);
        var home = ear.Now;
        SoundData.PlayBgm(typeof(MyPageTopScene));
        visitor.Wait(1.5f);
        var voice = ear.Now;
        BaseScene.PlayVoice("cv_11001_call", 11001);
        visitor.Wait(1);

        ear.Expect("splash", sign);
        ear.Expect("bgm_maintheme", title);
        ear.Expect("se_game_start", tap);
        ear.Expect("se_button_yellow", agreement);
        ear.Expect("bgm_mypage", home);
        ear.Expect("cv_11001_call", voice);
    }
}
