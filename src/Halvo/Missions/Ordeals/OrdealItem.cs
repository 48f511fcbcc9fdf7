using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A challenge on paper. It hangs between two pegs and swings when it is put there.</summary>
public sealed class OrdealItem : BaseScript, IUiComponent
{
    const double Frame = Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] UiRect letter = null!;
    [Layout] Image ground = null!;
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite eventSprite = null!;
    [Layout] Sprite goldSprite = null!;
    [Layout] Text title = null!;
    [Layout] List<SceneObject> thumbnailRoots = [];
    [Layout] List<Text> amounts = [];
    [Layout] Text description = null!;
    [Layout] Text progress = null!;
    [Layout] SceneObject goButton = null!;
    [Layout] SceneObject goldLabel = null!;
    [Layout] OrdealSubTitle subTitle = null!;
    [Layout] Image glow = null!;
    [Layout] Image progressBg = null!;
    [Layout] Image light = null!;
    [Layout] Image get = null!;

    [Ardun.Practices.ServiceLocation.Inject] ComicTransition comicTransition = null!;

    readonly List<ItemThumbnail> thumbnails = [];

    public OrdealUserMissionData? data { get; private set; }

    /// <summary>Nothing hangs here.</summary>
    public void Clear()
    {
        data = null;
        group.Alpha = 0;
        group.Interactable = false;
    }

    /// <summary>Ready to come in, still unseen.</summary>
    public void SetData(OrdealPopupScene.DisplayType displayType, OrdealUserMissionData shown)
    {
        Clear();
        data = shown;
        glow.Object.Active = light.Object.Active = get.Object.Active = false;
        var isDouble = shown.bonusType == Mission.OrdealBonusType.Doubleup;
        ground.Sprite = isDouble ? goldSprite : shown.mission.type == Mission.Type.OrdealEvent ? eventSprite : normalSprite;
        goldLabel.Active = isDouble;
        title.Value = shown.mission.leadText;
        title.Style = TextStyle.Find(isDouble ? "popupTitleInk" : "popupTitle");
        ShowRewards(shown.mission, isDouble ? 2 : 1);
        description.Value = shown.mission.title;
        progress.Value = $"{shown.progress}/{shown.mission.value}";
        goButton.Active = displayType != OrdealPopupScene.DisplayType.Progress && !string.IsNullOrEmpty(shown.mission.link);
        subTitle.Show(shown);
    }

    /// <summary>The same challenge, which may be no news any more.</summary>
    public void Refresh(OrdealUserMissionData shown) => data = shown;

    public Tween FadeIn()
    {
        letter.LocalRotation = Quaternion.Identity;
        group.Interactable = true;
        return group.FadeTo(1, 8 * Frame);
    }

    public Sequence PegOn()
    {
        group.Interactable = true;
        return new Sequence().Call(() => letter.LocalAngles = new Vector3(0, 0, 6)).Append(group.FadeTo(1, 2 * Frame))
            .Join(letter.TurnTo(-3, 0.18).Ease(Ease.OutSine)).Append(letter.TurnTo(0, 0.17).Ease(Ease.InOutSine));
    }

    public Tween Leave() => group.FadeTo(0, 8 * Frame).OnComplete(Clear);

    /// <summary>The plate blinks three times.</summary>
    public Sequence ProgressUpdate()
    {
        var pulse = new Sequence().Call(() =>
        {
            glow.Object.Active = true;
            glow.Color = Color.White.WithAlpha(0);
        });
        for (var i = 0; i < 3; i++)
        {
            pulse.Append(glow.FadeTo(1, 4 * Frame)).Join(progressBg.ColorTo(Color.Parse("#00FFEC"), 4 * Frame));
            pulse.Append(glow.FadeTo(0, 4 * Frame)).Join(progressBg.ColorTo(Color.White, 4 * Frame));
        }
        return pulse.Call(() => glow.Object.Active = false);
    }

    /// <summary>Light, stamp, and the letter falls off the line.</summary>
    /// <param name="reading">How much longer it hangs there with its stamp.</param>
    public Sequence Complete(double reading) => new Sequence()
        .Call(() => light.Object.Active = true).Wait(10 * Frame)
        .Call(() =>
        {
            get.Object.Active = true;
            get.Rect.LocalScale = new Vector3(3, 3, 1);
        })
        .Append(get.Rect.ScaleTo(1, 4 * Frame).Ease(Ease.OutBack)).Wait(16 * Frame + reading)
        .Append(group.FadeTo(0, 8 * Frame)).OnComplete(Clear);

    void ShowRewards(MissionData mission, int times)
    {
        var rewards = mission.products is { Count: > 0 } several ? several : [new MissionIncentiveData
        {
            productType = mission.productType, productNumber = mission.productNumber, productParameters = mission.productParameters, amount = mission.amount,
        }];
        for (var i = 0; i < thumbnailRoots.Count; i++)
        {
            thumbnailRoots[i].Active = i < rewards.Count;
            if (i >= rewards.Count) continue;
            if (thumbnails.Count <= i) thumbnails.Add(ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoots[i]));
            var product = rewards[i].GetProductDataWithAmount();
            product.MultiplyAmount(times);
            thumbnails[i].Object.MoveToBack();
            thumbnails[i].Reset();
            thumbnails[i].SetData(product);
            thumbnails[i].SetOnClickDefault();
            amounts[i].Value = "x" + product.GetRewardAmount();
        }
    }

    [Layout]
    void OnClickGoLink()
    {
        if (data?.mission.link is not { Length: > 0 } link) return;
        if (link.Contains("<url>", StringComparison.Ordinal))
        {
            HalvoSceneChanger.Instance.OpenURL(link.Replace("<url>", "").Replace("</url>", ""));
            return;
        }
        var parts = link.Split('?');
        HalvoSceneChanger.Instance.ComicTransition(comicTransition, "Halvo." + parts[0], parts.Length > 1 ? parts[1] : null, null);
    }
}
