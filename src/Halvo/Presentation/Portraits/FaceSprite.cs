using System;
using Ardun.Assets;
using Engine;

namespace Halvo;

/// <summary>Eyes and mouths of one expression. What the base picture shows itself is missing.</summary>
public sealed class FaceSprite
{
    public Asset<Sprite>? eyeOpen { get; set; }
    public Asset<Sprite>? eyeClose { get; set; }
    public Asset<Sprite>? mouthOpen { get; set; }
    public Asset<Sprite>? mouthClose { get; set; }

    public Sprite? GetEyeSprite(CharacterImageBase.EyeType eye) => (eye switch
    {
        CharacterImageBase.EyeType.Open => eyeOpen,
        CharacterImageBase.EyeType.Close => eyeClose,
        _ => throw new ArgumentException("Undefined EyeType"),
    })?.AssetObject;

    public Sprite? GetMouthSprite(CharacterImageBase.MouthType mouth) => (mouth switch
    {
        CharacterImageBase.MouthType.Open => mouthOpen,
        CharacterImageBase.MouthType.Close => mouthClose,
        _ => throw new ArgumentException("Undefined EyeType"),
    })?.AssetObject;

    internal void Release()
    {
        eyeOpen?.Dispose();
        eyeClose?.Dispose();
        mouthOpen?.Dispose();
        mouthClose?.Dispose();
        (eyeOpen, eyeClose, mouthOpen, mouthClose) = (null, null, null, null);
    }
}
