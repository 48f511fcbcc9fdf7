using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The mark of a place on the ground, with a ring that pulses while it takes taps and a balloon for its news.</summary>
public class MapIconSetting : Component, IUiComponent
{
    const double FadeDuration = 0.5;

    /// <summary>By the number of the area.</summary>
    [Layout] Sprite[] sprites = [];

    [Layout] Image spotImage = null!;
    [Layout] Image indicatorImage = null!;
    /// <summary>All that does not lie on the tilted ground.</summary>
    [Layout] UiRect upright = null!;

    [Layout] SceneObject? balloon = null;
    [Layout] Text? balloonText = null;
    [Layout] string noticeText = "注目！";

    Tween? fade;
    Sequence? indicatorSequence;
    bool isActive;

    [Layout] public UiRect root { get; private set; } = null!;

    /// <summary>What the finger aims at.</summary>
    [Layout] public UiRect middle { get; private set; } = null!;

    [Layout] public MyPageMapScene.Area area { get; private set; }

    /// <summary>Dims it while its button is closed.</summary>
    [Layout] public CanvasGroup group { get; private set; } = null!;

    /// <summary>Where the layout has put it.</summary>
    public Vector2 basePosition { get; private set; }

    static MyPageMapScene? Map => Managers.Get<SceneManager>().GetActiveScene<MyPageMapScene>();

    /// <param name="isActive">Whether it stands there.</param>
    /// <param name="isIndicator">Whether it takes taps.</param>
    /// <param name="isNotice">Whether there is news.</param>
    /// <param name="isMyPageMap">Seen through the window of the home.</param>
    /// <param name="immdiate">Without fading.</param>
    public void SetActive(bool isActive, bool isIndicator, bool isNotice, bool isMyPageMap, bool immdiate)
    {
        this.isActive = isActive;
        fade?.Kill();
        if (isActive)
        {
            root.Object.Active = true;
            spotImage.Color = Color.White.WithAlpha(0);
        }
        fade = spotImage.FadeTo(isActive ? 1 : 0, FadeDuration).OnComplete(() =>
        {
            fade = null;
            if (isActive)
            {
                SetIndicator(isIndicator, false);
                SetBalloon(isNotice, isMyPageMap);
            }
            else Hide();
        });
        if (immdiate) fade.Finish();
    }

    /// <summary>What an open balloon says changes with the clock.</summary>
    public void Renew(bool isNotice)
    {
        if (fade == null && balloon is { ActiveInHierarchy: true } && balloonText != null && GetBalloonText(isNotice, isMyPageMap: false) is { Length: > 0 } text) balloonText.Value = text;
    }

    public void Hide()
    {
        fade?.Kill();
        fade = null;
        SetIndicator(false, false);
        SetBalloonActive(false);
        root.Object.Active = false;
    }

    public void SetIndicator(bool isSet, bool isYellow)
    {
        indicatorSequence?.Kill();
        indicatorSequence = null;
        indicatorImage.Object.Active = isSet;
        if (!isSet) return;
        var ring = indicatorImage.Rect;
        var tint = isYellow ? HouseColours.Yellow : Color.White;
        indicatorImage.Color = tint.WithAlpha(0.9f);
        ring.LocalScale = new Vector3(0.3f, 0.3f, 1);
        indicatorSequence = new Sequence()
            .Append(ring.ScaleTo(new Vector3(1, 1, 1), 0.8).Ease(Ease.OutQuad)).Join(indicatorImage.FadeTo(0, 0.8))
            .Wait(0.4).Loops();
    }

    public void StandUp() => upright.Rotation = Quaternion.Identity;

    public void SetBalloonActive(bool isActive)
    {
        if (balloon != null) balloon.Active = isActive;
    }

    public void HideBalloonByScale() => SetBalloonScale(0);

    public void ResetBalloonScale() => SetBalloonScale(1);

    public Tween? PlayBalloonAppear()
    {
        if (balloon == null) return null;
        HideBalloonByScale();
        return balloon.Placement.ScaleTo(1, 0.2).Ease(Ease.OutBack);
    }

    public void OnClickItem()
    {
        if (!isActive || !root.Object.Active || indicatorSequence == null) return;
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        PlayEffect().OnEnd(shield.Dispose).OnComplete(() => Map?.OnClickMapIcon(this));
    }

    /// <summary>It leaps up.</summary>
    public Sequence PlayEffect() => new Sequence()
        .Append(spotImage.Rect.MoveYTo(90, 0.12).Ease(Ease.OutQuad))
        .Append(spotImage.Rect.MoveYTo(0, 0.28).Ease(Ease.OutBounce));

    public bool IsGlobal() => area is > MyPageMapScene.Area.None and <= MyPageMapScene.Area.G_Setting;

    /// <summary>A street with places of its own.</summary>
    public bool IsContainsLocal() => MyPageMapScene.GetLocalAreaList(area) != null;

    protected override void OnCreate()
    {
        basePosition = Rect.AnchoredPosition;
        if ((int)area < sprites.Length) spotImage.Sprite = sprites[(int)area];
        Hide();
    }

    void SetBalloon(bool isNotice, bool isMyPageMap)
    {
        var text = GetBalloonText(isNotice, isMyPageMap);
        SetBalloonActive(text != "");
        if (balloonText != null) balloonText.Value = text;
    }

    /// <summary>One word at a time: the next opening at the arena, a limited gacha before all other news, the next war at the faction's house.</summary>
    string GetBalloonText(bool isNotice, bool isMyPageMap)
    {
        var now = DateTimeUtil.Now;
        if (area == MyPageMapScene.Area.G_Arena) return MyPageMapScene.IsArenaClosedNow() ? $"次回 {MyPageMapScene.GetArenaOpenDateTime():%H:mm}～" : "";
        if (area == MyPageMapScene.Area.G_Gacha && TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) && GachaData.HasEventGacha(now)
            && !(isMyPageMap && Map?.IsInBattle(now) == true)) return "限定ガチャ！";
        if (isNotice && IsEnableBalloon(now)) return noticeText;
        if (isMyPageMap) return MyPageMapScene.GetAreaFacility(area).Split('・')[0];
        if (area > MyPageMapScene.Area.G_Black) return "";
        return Map?.IsWarOn(now) == true ? "抗争中！" : Map?.GetNextPeriodStartAt() is { } next ? $"次回{next:HH:mm}～" : "";
    }

    /// <summary>The street of the shops has news of its own that do not count here.</summary>
    bool IsEnableBalloon(DateTime now) => area != MyPageMapScene.Area.G_Shop || MasterData.HasShopNotice(now);

    void SetBalloonScale(float scale)
    {
        if (balloon != null) balloon.Placement.LocalScale = new Vector3(scale, scale, 1);
    }
}
