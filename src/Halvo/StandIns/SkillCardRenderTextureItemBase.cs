namespace Halvo;

public abstract class SkillCardRenderTextureItemBase : BaseScript;
