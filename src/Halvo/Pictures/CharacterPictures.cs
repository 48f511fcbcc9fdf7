using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The faces of characters, enemies and people of the story, and what they grow with.</summary>
public static class CharacterPictures
{
    extension(NpcData npc)
    {
        /// <summary>The small portrait.</summary>
        public Operation<Asset<Sprite>> LoadRealFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_real", npc.faceiconName, owner);
    }

    extension(AvatarMasterData avatar)
    {
        /// <summary>The plain head.</summary>
        public Operation<Asset<Sprite>> LoadFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_normal", avatar.avatarFileName, owner);

        /// <summary>The small portrait.</summary>
        public Operation<Asset<Sprite>> LoadRealFaceAsync(SceneObject? owner) => RowPictures.LoadFace("chara_face_real", avatar.avatarFileName, owner);
    }

    extension(CharacterMasterData character)
    {
        public Operation<Asset<Sprite>>? LoadFaceAsync(SceneObject? owner) => character.avatarMaster?.LoadFaceAsync(owner);

        /// <summary>The round one in the middle of the growth map.</summary>
        public Operation<Asset<Sprite>> LoadGrowthIconAsync(SceneObject? owner) => RowPictures.Require("chara_growthtree_node", $"growthtree_chara_icon_{character.id}", owner);
    }

    extension(EnemyMasterData enemy)
    {
        public Operation<Asset<Sprite>>? LoadFaceAsync(SceneObject? owner) => enemy.enemyVisualMaster?.LoadFaceAsync(owner);
    }

    extension(EnemyVisualMasterData look)
    {
        public Operation<Asset<Sprite>>? LoadFaceAsync(SceneObject? owner) => look.avatarMaster?.LoadFaceAsync(owner);
    }

    extension(SoulData soul)
    {
        public Operation<Asset<Sprite>> LoadThumbnailAsync(SceneObject? owner, CancellationToken? cancellationToken = null) =>
            RowPictures.Require("soul_icon", $"icon_soul_{soul.id}", owner, cancellationToken);
    }

    extension(GrowthTreeMasterData node)
    {
        // The two flags come with every call and change nothing: each state has one picture
        public Sprite? GetSpriteUnlock(bool isUnlocked, bool isLimitBreaked) => node.GetSprite(node.IconPath);
        public Sprite? GetSpriteLock(bool isUnlocked, bool isLimitBreaked) => node.GetSprite(node.IconPath + "_locked");
        public Sprite? GetSpriteBlank(bool isUnlocked, bool isLimitBreaked) => node.GetSprite(node.IconPath + "_blank");

        public Sprite? GetSprite(string path)
        {
            if (Engine.Assets.Load<Sprite>(path) is { } sprite)
                return sprite;
            Debug.LogErrorFormat("NotFound : {0}", path);
            return null;
        }
    }
}
