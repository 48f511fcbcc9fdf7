using Halvo.Models.Data;

namespace Halvo;

public sealed class CharaTopScene : UnbuiltScene
{
    public int currentMode => 0;

    public void UpdateList(CharacterLargeData character, int mode)
    {
    }
}
