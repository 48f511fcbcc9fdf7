namespace Halvo;

public sealed class CharacterImageDataManager
{
    public void Clear() { }
}
