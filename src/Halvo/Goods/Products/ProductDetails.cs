using Halvo.Models.Data;

namespace Halvo;

public static class ProductDetails
{
    /// <summary>Opens the popup that tells what this is.</summary>
    /// <param name="sceneManager">Adds the popup over the present screen.</param>
    /// <param name="onClose">Told once it has closed.</param>
    public static void OpenDetail(this ProductData product, SceneManager sceneManager, ProductData.OnCloseDetail? onClose)
    {
        switch (product.type)
        {
            case Product.Type.SkillCard:
                SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param { skillData = product.GetSkillData(), onClose = onClose });
                break;
            case Product.Type.BattleItem:
                BattleItemDetailPopupScene.Open(sceneManager, new BattleItemDetailPopupScene.Param { battleItemData = product.GetBattleItemData(), onClose = onClose });
                break;
            default:
                if (product is ProductDataWithAmount counted) UsualItemDetailPopupScene.Open(sceneManager, counted, onClose);
                else UsualItemDetailPopupScene.Open(sceneManager, product, onClose);
                break;
        }
    }
}
