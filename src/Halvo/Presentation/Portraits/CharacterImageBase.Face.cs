using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public abstract partial class CharacterImageBase
{
    Image? eyeImage;
    Image? mouthImage;
    Npc.FacialExpressionType faceType;
    EyeType eyeType = EyeType.Open;
    Npc.FacialExpressionType? eyeFaceType;
    MouthType mouthType = MouthType.Close;
    Npc.FacialExpressionType? mouthFaceType;

    /// <summary>Keeps eyes and mouth as they are.</summary>
    public bool SetFaceType(Npc.FacialExpressionType face) => SetFaceType(face, eyeType, mouthType);

    public bool SetFaceType(Npc.FacialExpressionType face, EyeType eye, MouthType mouth)
    {
        if (face != Npc.FacialExpressionType.Normal && !isLoaded)
        {
            Debug.LogWarning("ロード前に表情は設定できません");
            return false;
        }
        if (!HasData()) return false;
        if (!data!.hasFaceParts) return false;
        if (!data.faceTypes.Contains(face))
        {
            Debug.LogWarningFormat("npcId：{0}、キャラ名：{1}、FaceType：{2}", data.npcData.id, data.npcData.name, face);
            return false;
        }
        faceType = face;
        SetEyeType(eye);
        SetMouthType(mouth);
        return true;
    }

    public void ResetFaceType()
    {
        if (data is { hasFaceParts: true }) SetFaceType(Npc.FacialExpressionType.Normal, EyeType.Open, MouthType.Close);
    }

    public bool SetEyeType(EyeType eye)
    {
        if (eye != EyeType.Open && !isLoaded)
        {
            Debug.LogWarning($"ロード前にEyeType({eye})は設定できません");
            return false;
        }
        if (!HasData() || !CanShow(faceType)) return false;
        if (eye == eyeType && eyeFaceType == faceType) return true;
        (eyeType, eyeFaceType) = (eye, faceType);
        // The base picture has them.
        if (eye == EyeType.Open && faceType == Npc.FacialExpressionType.Normal) return Hide(eyeImage);
        return data!.GetFaceSprite(faceType) is { } face && Show(eyeImage, face.GetEyeSprite(eye), data.eyePosition);
    }

    public bool SetMouthType(MouthType mouth)
    {
        if (mouth != MouthType.Close && !isLoaded)
        {
            Debug.Log("ロード前にMouseTypeは設定できません");
            return false;
        }
        if (!HasData() || !CanShow(faceType)) return false;
        if (mouth == mouthType && mouthFaceType == faceType) return true;
        (mouthType, mouthFaceType) = (mouth, faceType);
        if (mouth == MouthType.Close && faceType == Npc.FacialExpressionType.Normal) return Hide(mouthImage);
        return data!.GetFaceSprite(faceType) is { } face && Show(mouthImage, face.GetMouthSprite(mouth), data.mouthPosition);
    }

    bool HasData()
    {
        if (data == null) Debug.LogWarning("CharacterImageDataが設定されていません");
        return data != null;
    }

    bool CanShow(Npc.FacialExpressionType face) => data!.hasFaceParts && data.faceTypes.Contains(face);

    static bool Hide(Image? part)
    {
        if (part != null) part.Enabled = false;
        return true;
    }

    /// <param name="corner">Upper left corner of the part, from that of the base picture, y downwards.</param>
    bool Show(Image? part, Sprite? picture, Vector2 corner)
    {
        if (part == null) return false;
        part.Enabled = picture != null;
        part.RendererColor = graphic.RendererColor;
        part.ReplaceSprite(picture);
        // As much smaller or larger as the portrait is shown.
        var whole = graphic.Rect.Size;
        var scale = sprite is { } shown ? whole / shown.Size : Vector2.One;
        part.Rect.Size = part.NativeSize * scale;
        part.Rect.AnchoredPosition = new Vector2(-1, 1) * whole / 2 + new Vector2(1, -1) * (corner * scale + part.Rect.Size / 2);
        return true;
    }

    void Clear(ref Image? part, string name)
    {
        part = part.OrNull() ?? new SceneObject(name, graphic.Object).Add<Image>();
        part.Touchable = false;
        part.Sprite = null;
        part.Enabled = false;
    }

    (Image Eyes, Image Mouth) Overlays(string what) =>
        eyeImage != null && mouthImage != null ? (eyeImage, mouthImage) : throw new InvalidOperationException($"Setup前に{what}の変更はできない");
}
