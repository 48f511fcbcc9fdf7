using Ardun;
using Ardun.Practices.ServiceLocation;
using Halvo;

namespace Tour.Stops.Hearing;

/// <summary>Plays the game and listens: music, the sound of a tapped button and a voice stand in the mix, each at its moment.</summary>
public sealed class MixStop : Stop
{
    public override string Name => "sound-mix";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        visitor.Await<TopScene>();
        ServiceLocator.Current.GetInstance<SceneManager>().AddScene<TopNotificationDescriptionWindow>(sceneParam: new TopNotificationDescriptionWindow.Param(() => { }));
        visitor.Await<TopNotificationDescriptionWindow>();
        BaseScene.StopAllSound();
        // As the home screen does: what is ready sounds in the same frame.
        var load = Operation.WaitAll([SoundData.LoadButtonSe(), BaseScene.instance!.soundManager!.Prefetch(["cv_11001_call", "bgm_mypage"])]);
        visitor.WaitUntil(() => load.IsCompleted, "the sounds load");
        visitor.Wait(1);
        using var ear = new Ear(visitor);

        var home = ear.Now;
        SoundData.PlayBgm(typeof(MyPageTopScene));
        visitor.Wait(2);
        var tap = ear.Now;
        visitor.Tap("OkButton");
        visitor.Wait(1);
        var call = ear.Now;
        BaseScene.PlayVoice("cv_11001_call", 11001);
        visitor.Wait(1);
        var gacha = ear.Now;
        SoundData.PlayBgm(typeof(GachaTopScene));
        visitor.Wait(1.5f);

        ear.Expect("bgm_mypage", home);
        ear.Expect("se_button_yellow", tap);
        ear.Expect("cv_11001_call", call);
        ear.Expect("bgm_blackcasino", gacha + 0.5);
    }

    /// <summary>Screens find their music by name.</summary>
    sealed class GachaTopScene;
}
