using Engine;
using Halvo.Models.Data;
using LipSyncType = Halvo.StoryAdvCmdCharaLipsync.LipSyncType;

namespace Halvo;

/// <summary>Faces, mouths and signs.</summary>
public sealed partial class StoryAdvFrame
{
    Sequence? closingMouth;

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

    public void ShowEmoticon(Sprite? picture) => emoticon.Show(picture, data!, material);

    public void HideEmoticon() => emoticon.Hide();
}
