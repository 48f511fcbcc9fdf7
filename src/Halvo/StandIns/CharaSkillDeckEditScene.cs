using Halvo.Models.Data;

namespace Halvo;

public sealed class CharaSkillDeckEditScene : SceneRoot
{
    public void OnDetachCard(SkillCardData card)
    {
    }
}
