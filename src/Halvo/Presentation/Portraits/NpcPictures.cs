using System;
using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The portraits of those who talk, and the parts that move in them.</summary>
public static class NpcPictures
{
    extension(NpcData npc)
    {
        public Operation<Asset<Sprite>> LoadCharacterImageAsync(CancellationToken? cancellationToken = null) => npc.LoadPart("base", cancellationToken);

        public Operation<Asset<Sprite>> LoadFacePartsEyeAsync(Npc.FacialExpressionType faceType, CharacterImageBase.EyeType eyeType,
            CancellationToken? cancellationToken = null) => npc.LoadPart(GetEyeAssetName(faceType, eyeType), cancellationToken);

        public Operation<Asset<Sprite>> LoadFacePartsMouthAsync(Npc.FacialExpressionType faceType, CharacterImageBase.MouthType mouthType,
            CancellationToken? cancellationToken = null) => npc.LoadPart(GetMouthAssetName(faceType, mouthType), cancellationToken);

        /// <summary>Empty for the eyes that the portrait itself has.</summary>
        public static string GetEyeAssetName(Npc.FacialExpressionType faceType, CharacterImageBase.EyeType eyeType) =>
            faceType == Npc.FacialExpressionType.Normal && eyeType == CharacterImageBase.EyeType.Open ? ""
                : $"{faceType.ToPathString()}_eye_{eyeType.ToPathString()}";

        /// <inheritdoc cref="GetEyeAssetName"/>
        public static string GetMouthAssetName(Npc.FacialExpressionType faceType, CharacterImageBase.MouthType mouthType) =>
            faceType == Npc.FacialExpressionType.Normal && mouthType == CharacterImageBase.MouthType.Close ? ""
                : $"{faceType.ToPathString()}_mouth_{mouthType.ToPathString()}";

        // The portrait that asked releases the parts itself
        Operation<Asset<Sprite>> LoadPart(string name, CancellationToken? cancellationToken) =>
            RowPictures.Find("npc", $"npc_{npc.id}_talk/{name}", null, cancellationToken)
            ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException("AssetBundleDatabaseError"));
    }

    extension(NpcWordsMasterData line)
    {
        public CharacterImageBase.MouthTweenType mouthTweenType =>
            line.lipSync ? CharacterImageBase.MouthTweenType.Tweening : CharacterImageBase.MouthTweenType.WillStopAfterClose;
    }

    public static string ToPathString(this CharacterImageBase.EyeType type) => PathWord(type, "eye");

    public static string ToPathString(this CharacterImageBase.MouthType type) => PathWord(type, "mouth");

    static string PathWord<T>(T type, string kind) where T : struct, Enum => Enum.IsDefined(type)
        ? type.ToString().ToLowerInvariant()
        : throw new ArgumentException($"Undefined {kind} type");
}
