using System;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public abstract partial class CharacterImageBase
{
    /// <summary>Screens at least as high as this, for their width, show a larger picture.</summary>
    const float ScaleUpThresholdHeight = 768;

    const float LargeScale = 1.2f;

    Vector2 imageOffset;
    CancellationToken? ct;

    /// <summary>Done at once for who is shown already.</summary>
    public Operation SetupByNpcId(int npcId) =>
        NpcData.Get(npcId) is { } row ? Setup(row)
        : Operation.Fault(new ArgumentException($"There is nobody with the number {npcId}."));

    public Operation SetupByCharacterMasterId(int characterMasterId) =>
        CharacterMasterData.Get(characterMasterId) is { } character ? Setup(character)
        : Operation.Fault(new ArgumentException($"There is no character {characterMasterId}."));

    public Operation Setup(CharacterMasterData characterMasterData)
    {
        if (ground != null) ground.Color = characterMasterData.GetColour();
        return SetupByNpcId(characterMasterData.npcId);
    }

    /// <summary>A poster behind somebody who stands there himself: printed in one colour, it does not blink.</summary>
    public void SetupPoster(CharacterMasterData character, Color tone)
    {
        Setup(character).OnCompleted(load =>
        {
            if (load.Success && !this.IsGone()) eyeTweenType = EyeTweenType.Stoped;
        });
        material = Assets.Load<Material>("UI/Poster");
        color = tone;
    }

    public Operation Setup(NpcData npcData) => npc?.id == npcData.id && isLoaded && sprite != null ? Operation.Completed : UpdateImage(npcData);

    /// <summary>Loads the portrait, also when it is shown already. It is hidden until then, and after a failure.</summary>
    public Operation UpdateImage(NpcData npcData)
    {
        if (fixScale) FitScreen();
        isLoaded = false;
        graphic.Enabled = false;
        Clear(ref mouthImage, "Mouth");
        Clear(ref eyeImage, "Eye");
        if (data is { hasFaceParts: true }) SetFaceType(Npc.FacialExpressionType.Normal, EyeType.Open, MouthType.Close);

        // What was asked for before must not appear over what is asked for now.
        ct?.Cancel();
        var token = ct = new CancellationToken();
        return CharacterImageDataManager.Current.LoadAsync(npcData, token).OnCompleted(load =>
        {
            if (ct != token) return;
            ct = null;
            if (isDestroiedObject || !load.Success) return;
            data = load.Result;
            currentEyeTween = data.hasFaceParts ? EyeTweenType.Tweening : EyeTweenType.Stoped;
            OnLoadComplete(data.baseSprite);
        });
    }

    public void OnLoadComplete(Sprite? sprite)
    {
        ct = null;
        graphic.Enabled = true;
        SetImageSprite(sprite);
        isLoaded = true;
    }

    /// <summary>Above the lower edge of the safe area, and larger on screens that are rather high.</summary>
    void FitScreen()
    {
        var offset = Vector2.Zero;
        var scale = 1f;
        var safeArea = ScreenManager.safeArea;
        if (safeArea != new Area(0, 0, 1, 1))
        {
            var height = ScreenManager.safeAreaCanvasHeight;
            var bottom = height / safeArea.Height * (1 - safeArea.Top);
            offset = new Vector2(0, -bottom);
            scale = (height + bottom) / height;
        }
        else if (ScreenManager.height * (float)Const.referenceScreenWidth >= ScreenManager.width * ScaleUpThresholdHeight) scale = LargeScale;
        var picture = graphic.Rect;
        picture.LocalScale = new Vector3(scale, scale, 1);
        picture.AnchoredPosition += offset - imageOffset;
        imageOffset = offset;
    }
}
