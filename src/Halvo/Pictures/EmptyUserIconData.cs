using Engine;

namespace Halvo.Models.Data.Scene;

public class EmptyUserIconData
{
    public static Sprite? GetDefaultFaceIconSprite() => BuiltInSprites.Load("CharacterFaceIcons/DefaultEmpty/Normal", "NotFound : {0}");
}
