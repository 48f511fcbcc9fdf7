using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The icons of skills.</summary>
public static class SkillPictures
{
    extension(SkillData skill)
    {
        public Operation<Sprite> LoadSkillIconSpriteAsync(SceneObject? owner) =>
            RowPictures.Find("skill", skill.iconName, owner)?.Select(load => load.Result.AssetObject) ?? Operation<Sprite>.Faulted;

        /// <summary>For whoever gives the picture back himself; null when there is none.</summary>
        public Operation<Asset<Sprite>>? LoadSkillIconAsync(CancellationToken token) => RowPictures.Find("skill", skill.iconName, null, token);

        /// <summary>Stands for an icon that is still loading.</summary>
        public static Sprite? GetDefaultSkillIconSprite() => Assets.Load<Sprite>("SkillImage/skill_icon_loading");
    }
}
