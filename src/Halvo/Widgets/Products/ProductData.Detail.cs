using Halvo.Models.Data;

namespace Halvo;

public partial class ProductData
{
    /// <summary>Opens the popup that tells what this is.</summary>
    /// <param name="sceneManager">Adds the popup over the present screen.</param>
    /// <param name="onClose">Told once it has closed.</param>
    public void OpenDetail(SceneManager sceneManager, OnCloseDetail? onClose)
    {
        switch (type)
        {
            case Product.Type.SkillCard:
                SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param { skillData = GetSkillData(), onClose = onClose });
                break;
            case Product.Type.BattleItem:
                BattleItemDetailPopupScene.Open(sceneManager, new BattleItemDetailPopupScene.Param { battleItemData = GetBattleItemData(), onClose = onClose });
                break;
            default:
                OpenUsualDetail(sceneManager, onClose);
                break;
        }
    }

    protected virtual void OpenUsualDetail(SceneManager sceneManager, OnCloseDetail? onClose) => UsualItemDetailPopupScene.Open(sceneManager, this, onClose);
}
