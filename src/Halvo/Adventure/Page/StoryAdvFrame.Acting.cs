using System.Numerics;
using Engine;
using Halvo.Models.Data;
using LipSyncType = Halvo.StoryAdvCmdCharaLipsync.LipSyncType;

namespace Halvo;

/// <summary>Faces, mouths and signs.</summary>
public sealed partial class StoryAdvFrame
{
    [Layout] Image emoticon = null!;

    Sequence? closingMouth;
    Vector2 emoticonPlace;

    /// <param name="isKept">Also when somebody else speaks.</param>
    public void SetFaceType(Npc.FacialExpressionType face, bool isKept)
    {
        (this.face, faceKeep) = (face, isKept);
        if (portrait.isLoaded) portrait.SetFaceType(face);
    }

    public void SetSilhouette(bool isSilhouette)
    {
        data!.isSilhouette = isSilhouette;
        if (portrait.isLoaded) portrait.color = isSilhouette ? Color.Black : Color.White;
    }

    public Tween ShowCharacter(bool isShown)
    {
        data!.isShown = isShown;
        return Own(portraitGroup.FadeTo(isShown ? 1 : 0, 6 * Const.spf));
    }

    public void StartDisplayMessage()
    {
        closingMouth?.Kill();
        if (!portrait.isLoaded) return;
        switch (shouldLipsync)
        {
            case LipSyncType.Sync: portrait.mouthTweenType = CharacterImageBase.MouthTweenType.Tweening; break;
            case LipSyncType.NotSyncOpen or LipSyncType.NotSyncClose:
                portrait.mouthTweenType = CharacterImageBase.MouthTweenType.Stoped;
                portrait.SetMouthType(shouldLipsync == LipSyncType.NotSyncOpen ? CharacterImageBase.MouthType.Open : CharacterImageBase.MouthType.Close);
                break;
        }
    }

    /// <summary>The mouth goes on for a moment.</summary>
    public void CompleteDisplayMessage()
    {
        if (shouldLipsync == LipSyncType.Sync) closingMouth = new Sequence().Wait(0.5).OnComplete(() => portrait.mouthTweenType = CharacterImageBase.MouthTweenType.WillStopAfterClose);
    }

    public void ShowEmoticon(Sprite? picture)
    {
        Tweens.Kill(emoticon.Rect);
        Tweens.Kill(emoticon);
        var side = data!.looksLeft ? -1 : 1;
        emoticon.Sprite = picture;
        emoticon.Material = material;
        emoticon.Color = Color.White;
        emoticonPlace = new Vector2(side * (data.place.width / 2 - 70), data.place.height / 4);
        emoticon.Rect.LocalScale = new Vector3(0, 0, 1);
        emoticon.Object.Active = picture != null;
        emoticon.Rect.ScaleTo(new Vector3(side, 1, 1), 4 * Const.spf).Ease(Ease.OutBack);
    }

    public void HideEmoticon()
    {
        if (emoticon.Object.Active) emoticon.FadeTo(0, 2 * Const.spf).OnComplete(HideEmoticonImmediately);
    }

    void HideEmoticonImmediately() => emoticon.Object.Active = false;
}
