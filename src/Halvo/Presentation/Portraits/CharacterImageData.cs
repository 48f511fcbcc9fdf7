using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All pictures of one person. Belongs to the <see cref="CharacterImageDataManager"/>; portraits only look at it.</summary>
public sealed class CharacterImageData : IDisposable
{
    readonly Dictionary<Npc.FacialExpressionType, FaceSprite> faceSprites = [];
    Asset<Sprite>? baseAsset;

    public CharacterImageData(NpcData npcData)
    {
        this.npcData = npcData;
        if (npcData.facialExpressionData is not { } face)
        {
            eyePosition = mouthPosition = new Vector2(float.MinValue);
            faceTypes = [Npc.FacialExpressionType.Normal];
            return;
        }
        hasFaceParts = true;
        eyePosition = new Vector2(face.eyeXCoordinate, face.eyeYCoordinate);
        mouthPosition = new Vector2(face.mouthXCoordinate, face.mouthYCoordinate);
        faceTypes = face.usableExpressionTypes;
    }

    public NpcData npcData { get; }

    public bool hasFaceParts { get; }

    /// <summary>Upper left corner of the eyes, from that of the base picture in pixels, y downwards.</summary>
    public Vector2 eyePosition { get; }

    public Vector2 mouthPosition { get; }

    /// <summary>The expressions that there are pictures for.</summary>
    public IReadOnlyList<Npc.FacialExpressionType> faceTypes { get; }

    public Sprite? baseSprite => baseAsset?.AssetObject;

    public FaceSprite? GetFaceSprite(Npc.FacialExpressionType face) => faceSprites.GetValueOrDefault(face);

    /// <summary>Succeeds when every picture is there.</summary>
    public Operation LoadAsync(CancellationToken? token = null)
    {
        var loads = new List<Operation>
        {
            Keep(npcData.LoadCharacterImageAsync(token), asset => baseAsset = asset, $"base.pngのロードに失敗。\n{Who}"),
        };
        if (hasFaceParts)
            foreach (var face in faceTypes) LoadFace(face, loads, token);
        return Operation.WaitAll(loads);
    }

    public void Dispose()
    {
        baseAsset?.Dispose();
        baseAsset = null;
        foreach (var face in faceSprites.Values) face.Release();
        faceSprites.Clear();
    }

    string Who => $"npcId：{npcData.id}、キャラ名：{npcData.name}";

    void LoadFace(Npc.FacialExpressionType face, List<Operation> loads, CancellationToken? token)
    {
        const string EyeFailure = "EyeのSpriteの取得に失敗しました\n", MouthFailure = "MouthのSpriteの取得に失敗しました\n";
        const string Hint = " \n【npc_facial_expressionでusable_expression_typesまずこの表情存在するかを確認しておいて】";
        var sprites = faceSprites[face] = new FaceSprite();
        var who = $"{Who}、FaceType：{face}、";
        if (face != Npc.FacialExpressionType.Normal) Eye(CharacterImageBase.EyeType.Open, asset => sprites.eyeOpen = asset, Hint);
        Eye(CharacterImageBase.EyeType.Close, asset => sprites.eyeClose = asset);
        Mouth(CharacterImageBase.MouthType.Open, asset => sprites.mouthOpen = asset);
        if (face != Npc.FacialExpressionType.Normal) Mouth(CharacterImageBase.MouthType.Close, asset => sprites.mouthClose = asset);

        void Eye(CharacterImageBase.EyeType eye, Action<Asset<Sprite>?> keep, string hint = "") =>
            loads.Add(Keep(npcData.LoadFacePartsEyeAsync(face, eye, token), keep, $"{EyeFailure}{who}EyeType：{eye}{hint}"));

        void Mouth(CharacterImageBase.MouthType mouth, Action<Asset<Sprite>?> keep) =>
            loads.Add(Keep(npcData.LoadFacePartsMouthAsync(face, mouth, token), keep, $"{MouthFailure}{who}MouthType：{mouth}"));
    }

    static Operation Keep(Operation<Asset<Sprite>> load, Action<Asset<Sprite>?> keep, string failure) => load.OnCompleted(ended =>
    {
        if (ended.Success) keep(ended.Result);
        else if (!ended.IsCanceled) Debug.LogError(failure);
    });
}
