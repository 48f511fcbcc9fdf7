namespace Halvo;

public interface ISceneObjectPoolItem
{
    void OnWillReturn();

    void OnWillObtain();
}
