using System.IO;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class NpcData : MasterRow<NpcData>
{
    public string name { get; set; }
    public string cvName { get; set; }
    public string jobTitle { get; set; }
    public string faceiconName { get; set; }

    private NpcFacialExpressionData? _facialExpressionData;

    public static string GetName(int npcId) => Get(npcId)?.name ?? "";

    /// <summary>Null for an NPC whose portrait has only its normal face.</summary>
    public NpcFacialExpressionData? facialExpressionData => _facialExpressionData ??=
        MasterData.npcfacialexpressions.FirstOrDefault(row => row.npcId == id);

    public Operation<Asset<Sprite>> LoadCharacterImageAsync(CancellationToken? cancellationToken = null) => LoadPart("base", cancellationToken);

    public Operation<Asset<Sprite>> LoadFacePartsEyeAsync(Npc.FacialExpressionType faceType, CharacterImageBase.EyeType eyeType,
        CancellationToken? cancellationToken = null) => LoadPart(GetEyeAssetName(faceType, eyeType), cancellationToken);

    public Operation<Asset<Sprite>> LoadFacePartsMouthAsync(Npc.FacialExpressionType faceType, CharacterImageBase.MouthType mouthType,
        CancellationToken? cancellationToken = null) => LoadPart(GetMouthAssetName(faceType, mouthType), cancellationToken);

    /// <summary>The small portrait.</summary>
    public Operation<Asset<Sprite>> LoadRealFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_real", faceiconName, owner);

    /// <summary>Empty for the eyes that the portrait itself has.</summary>
    public static string GetEyeAssetName(Npc.FacialExpressionType faceType, CharacterImageBase.EyeType eyeType) =>
        faceType == Npc.FacialExpressionType.Normal && eyeType == CharacterImageBase.EyeType.Open ? ""
            : $"{faceType.ToPathString()}_eye_{eyeType.ToPathString()}";

    /// <inheritdoc cref="GetEyeAssetName"/>
    public static string GetMouthAssetName(Npc.FacialExpressionType faceType, CharacterImageBase.MouthType mouthType) =>
        faceType == Npc.FacialExpressionType.Normal && mouthType == CharacterImageBase.MouthType.Close ? ""
            : $"{faceType.ToPathString()}_mouth_{mouthType.ToPathString()}";

    // The portrait that asked releases the parts itself
    private Operation<Asset<Sprite>> LoadPart(string name, CancellationToken? cancellationToken) =>
        RowPictures.Find("npc", $"npc_{id}_talk/{name}", null, cancellationToken)
        ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException("AssetBundleDatabaseError"));
}
