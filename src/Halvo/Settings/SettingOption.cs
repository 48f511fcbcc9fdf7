using Engine;

namespace Halvo;

/// <summary>One of several ways to draw, with a picture of what it does.</summary>
public sealed class SettingOption : BaseScript, IUiComponent
{
    [Layout] Image ground = null!;
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite chosenSprite = null!;
    [Layout] SceneObject tick = null!;
    [Layout] Text detail = null!;

    public void SetDetail(string text) => detail.Value = text;

    public void SetChosen(bool isChosen)
    {
        ground.Sprite = isChosen ? chosenSprite : normalSprite;
        tick.Active = isChosen;
    }
}
