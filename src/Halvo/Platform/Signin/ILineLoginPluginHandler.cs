namespace Halvo;

public interface ILineLoginPluginHandler
{
    void Login();

    void Logout();
}
