using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The thank-you: everything goes dark but the gift. A tap ends it.</summary>
public sealed class ConcedeRewardAnimation : BaseScript
{
    [Layout] CanvasGroup rootCanvasGroup = null!;
    [Layout] UiRect nextRewardRoot = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] UiRect stamp = null!;
    [Layout] UiRect portraitRoot = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon serif = null!;

    ItemThumbnailWithAmount? _thumbnail;
    Sequence? _playing;
    Action? _onComplete;

    public void Play(ProductDataWithAmount reward, int npcId, Action onComplete)
    {
        _onComplete = onComplete;
        Object.Active = true;
        rootCanvasGroup.Alpha = 0;
        nextRewardRoot.LocalScale = default;
        stamp.Object.Active = false;
        portraitRoot.X = 1000;
        serif.HideImmediately();
        (_thumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size180x180, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, thumbnailRoot)).SetData(reward);
        characterImage.SetupByNpcId(npcId);
        serif.SetSerif(NpcWordsMasterData.GetData("devote_complete", npcId));
        SetMusic(0.1f);
        _playing = new Sequence()
            .Append(rootCanvasGroup.FadeTo(1, 0.2))
            .Append(portraitRoot.MoveXTo(300, 0.2).Ease(Ease.OutCubic))
            .Call(static () => BaseScene.PlaySe("se_offering_leader"))
            .Append(nextRewardRoot.ScaleTo(1, 0.3).Ease(Ease.OutBack)).Wait(0.2)
            .Call(() =>
            {
                stamp.Object.Active = true;
                stamp.LocalScale = new(3);
                BaseScene.PlaySe("se_collection_change");
            })
            .Append(stamp.ScaleTo(1, 0.3).Ease(Ease.OutBack)).Wait(0.3)
            .OnComplete(() => serif.Show().OnComplete(() => serif.Play(characterImage, npcId)));
    }

    protected override void Format()
    {
        SetMusic(1);
        base.Format();
    }

    [Layout]
    void OnClickBackground()
    {
        if (_onComplete is not { } complete) return;
        _onComplete = null;
        _playing?.Kill();
        serif.HideImmediately();
        rootCanvasGroup.FadeTo(0, 0.2).OnEnd(() =>
        {
            Object.Active = false;
            complete();
        });
    }

    static void SetMusic(float rate)
    {
        if (SoundManager.Current is { } sound) sound.bgmControllRate = rate;
    }
}
