using System.Collections;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>A lantern with a reward in it.</summary>
public sealed class TutorialProgressWindowIcon : TutorialProgressWindowIconBase
{
    const double Frame = Const.spf;

    /// <summary>The burst behind the one that has just been lit.</summary>
    [Layout] SceneObject light = null!;
    [Layout] UiRect iconsRoot = null!;

    /// <summary>How it burns from now on, and how it begins.</summary>
    [Layout] SceneObject burning = null!;
    [Layout] SceneObject fresh = null!;
    [Layout] WhiteoutImage reward = null!;
    [Layout] SceneObject cover = null!;
    [Layout("lock")] WhiteoutImage padlock = null!;
    [Layout] UiRect get = null!;

    Sequence? lighting;

    public override void Setup(bool isGet)
    {
        light.Active = fresh.Active = false;
        burning.Active = isGet;
        cover.Active = padlock.Object.Active = !isGet;
        get.Object.Active = isGet;
        get.LocalScale = iconsRoot.LocalScale = new(1, 1, 1);
        reward.additiveColorFloat = padlock.additiveColorFloat = 0;
        reward.Color = Color.White.WithAlpha(isGet ? 1 : 0.3f);
    }

    /// <summary>Goes dark like a breath held, and is back, lit.</summary>
    public override Operation Play() => ScriptRunner.Run(CoPlay());

    public override void Hurry() => lighting?.Finish(callbacks: true);

    IEnumerator CoPlay()
    {
        lighting = new Sequence()
            .Wait(15 * Frame)
            .Append(iconsRoot.ScaleTo(0.5f, 8 * Frame).Ease(Ease.OutQuad))
            .Wait(10 * Frame)
            .Call(Light)
            .Append(iconsRoot.ScaleTo(1, 2 * Frame))
            .Call(static () => BaseScene.PlaySe("se_skillcard_up"))
            .Wait(12 * Frame)
            .Call(() =>
            {
                get.LocalScale = new(1.2f, 1.2f, 1);
                get.Object.Active = true;
            })
            .Append(get.ScaleTo(1, 4 * Frame).Ease(Ease.OutBack))
            .Wait(16 * Frame);
        while (!lighting.IsOver) yield return null;
        lighting = null;
    }

    void Light()
    {
        cover.Active = false;
        fresh.Active = light.Active = true;
        reward.Color = Color.White;
        new Sequence().Append(White(0.75f)).Append(White(0));
        padlock.additiveColorFloat = 1;
        Tweens.Delay(2 * Frame, () => padlock.Object.Active = false);
    }

    Tween White(float amount) => Tweens.To(() => reward.additiveColorFloat, value => reward.additiveColorFloat = value, amount, 2 * Frame);
}
