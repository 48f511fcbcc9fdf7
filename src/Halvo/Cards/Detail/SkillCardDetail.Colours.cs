using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkillCardDetail
{
    static readonly Color _red = Color.Parse("#e8440c");
    static readonly Color _green = Color.Parse("#1eae01");
    static readonly Color _purple = Color.Parse("#a824bd");
    static readonly Color _other = Color.Parse("#e71858");

    [Layout] Image _headerImage = null!;
    [Layout] Image _baseStatusBackground = null!;

    /// <summary>For green and blue skills, purple ones, red ones.</summary>
    [Layout] Sprite[] _baseStatusBackgroundSprite = [];

    void SetBaseStatusBackground(Skill.MainColorType colorType)
    {
        (_headerImage.Color, var ground) = colorType switch
        {
            Skill.MainColorType.RedTone => (_red, 2),
            Skill.MainColorType.GreenTone or Skill.MainColorType.BlueTone => (_green, 0),
            Skill.MainColorType.PurpleTone => (_purple, 1),
            _ => (_other, 0),
        };
        if (ground < _baseStatusBackgroundSprite.Length) _baseStatusBackground.ReplaceSprite(_baseStatusBackgroundSprite[ground]);
    }
}
