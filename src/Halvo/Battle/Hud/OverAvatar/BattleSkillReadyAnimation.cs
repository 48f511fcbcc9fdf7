using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Announces over somebody's head the skill that he begins.</summary>
public sealed class BattleSkillReadyAnimation : Component, IUiComponent, IOverAvatarUi
{
    [Layout] UiRect root = null!;
    [Layout] CanvasGroup skillNameGroup = null!;
    [Layout] Text skillName = null!;
    [Layout] CanvasGroup icon = null!;
    [Layout] Image skillImage = null!;
    [Layout] Image skillNameBackground = null!;
    [Layout] Image effectCircle = null!;
    [Layout] Sprite? effectCircleGreen = null;
    [Layout] Sprite? effectCircleRed = null;

    /// <summary>For up to three stars, for four, for more.</summary>
    [Layout] Sprite[] skillNameBackgroundSprites = [];

    Sequence? actionSeq;
    int request;

    public bool leftAllowed => true;

    public bool rightAllowed => true;

    public bool xOffsetEnabled => false;

    public bool visible { get; private set; }

    public object? owner { get; set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    /// <summary>It goes by itself.</summary>
    public void Hide()
    {
    }

    public void SetDirection(bool isLeft)
    {
    }

    /// <summary>Begins when the skill's picture is there, or is known not to come.</summary>
    public void PlayAction(SkillData skillData, bool isEffectRed)
    {
        visible = true;
        skillName.Value = skillData.name;
        skillNameBackground.Sprite = skillNameBackgroundSprites[Math.Clamp(skillData.rarity - 3, 0, 2)];
        effectCircle.Sprite = isEffectRed ? effectCircleRed : effectCircleGreen;
        var own = ++request;
        skillData.LoadSkillIconSpriteAsync(Object).OnCompleted(load =>
        {
            if (IsDisposed || own != request) return;
            skillImage.Enabled = load.Success;
            if (load.Success) skillImage.Sprite = load.Result;
            Play();
        });
    }

    public void Reset()
    {
        root.Object.Active = effectCircle.Object.Active = false;
        actionSeq?.Kill();
        actionSeq = null;
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        Reset();
        IsDisposed = true;
    }

    void Play()
    {
        Reset();
        root.Object.Active = true;
        root.LocalScale = Vector3.Zero;
        skillNameGroup.Alpha = 1;
        icon.Alpha = 1;
        icon.Rect.LocalScale = Vector3.One;
        effectCircle.Rect.LocalScale = new Vector3(1.5f, 1.5f, 1);
        actionSeq = new Sequence()
            .Append(root.ScaleTo(1, 0.2).Ease(Ease.OutBack))
            .Wait(0.25)
            .Append(effectCircle.Rect.ScaleTo(0, 0.2).Ease(Ease.InQuart).OnBegin(() => effectCircle.Object.Active = true))
            .Join(skillNameGroup.FadeTo(0, 0.2))
            .Append(icon.Rect.ScaleTo(2, 0.35))
            .Join(icon.FadeTo(0, 0.1).Delay(0.25))
            .Call(() =>
            {
                root.Object.Active = false;
                visible = false;
            });
    }
}
