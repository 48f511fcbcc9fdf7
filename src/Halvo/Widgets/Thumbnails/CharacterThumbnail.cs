using System;
using System.Numerics;
using Ardun;
using Ardun.Assets;
using Ardun.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The face of a character, to show whom a thing belongs to.</summary>
public sealed class CharacterThumbnail : BaseScript, IReusable, IUiComponent
{
    public const string RESOURCES_PATH = "Prefabs/Thumbnails/CharacterThumbnail";

    readonly PictureSlot face = new();

    [Layout] Image image = null!;

    public static CharacterThumbnail CreateThumbnail(float scale, SceneObject parent)
    {
        var thumbnail = SceneObject.Instantiate(Assets.Load<CharacterThumbnail>(RESOURCES_PATH)!, parent);
        thumbnail.Rect.Size = new Vector2(scale);
        thumbnail.Rect.LocalPosition = Vector3.Zero;
        return thumbnail;
    }

    public static CharacterThumbnail CreateSmallThumbnail(SceneObject parent) => CreateThumbnail(80, parent);

    public static CharacterThumbnail CreateMediumThumbnail(SceneObject parent) => CreateThumbnail(110, parent);

    public void SetData(CharacterMasterData? characterMasterData) => Show(() => characterMasterData?.LoadFaceAsync(image.Object));

    public void SetData(NpcData? npc) => Show(() => npc?.LoadRealFaceAsync(image.Object));

    void Show(Func<Operation<Asset<Sprite>>?> load)
    {
        image.Object.Active = false;
        face.Load(_ => load(), sprite =>
        {
            if (image.IsGone() || sprite == null) return;
            image.Object.Active = true;
            image.ReplaceSprite(sprite);
        });
    }

    public void SetData(CharacterAvatarData charaData) => SetData(charaData.characterMaster);

    public void SetData(CharacterNormalData? charaData) => SetData(charaData?.characterMaster);

    public void Cleanup()
    {
    }

    public void Reset()
    {
    }

    protected override void OnDestroy()
    {
        face.Dispose();
        base.OnDestroy();
    }
}
