using System.Collections.Generic;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class AvatarMasterData : MasterRow<AvatarMasterData>
{
    public Character.AvatarType avatarType { get; set; }
    public string avatarFileName { get; set; }
    public List<string> avatarIdleMotionNames { get; set; }
    public List<string> avatarCharacterIdleMotionNames { get; set; }
    public List<string> avatarReadyMotionNames { get; set; }
    public List<string> avatarDyingMotionNames { get; set; }
    public string avatarRunMotionName { get; set; }

    /// <summary>The plain head.</summary>
    public Operation<Asset<Sprite>> LoadFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_normal", avatarFileName, owner);

    /// <summary>The small portrait.</summary>
    public Operation<Asset<Sprite>> LoadRealFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_real", avatarFileName, owner);
}
