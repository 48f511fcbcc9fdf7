using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Characters;

public static class CharacterWays
{
    public static CharaTopScene GoToCharacters(this Visitor visitor, object? param = null)
    {
        visitor.GoHome();
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<CharaTopScene>(param);
        var screen = visitor.Await<CharaTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("ModeButton"), "the list of characters");
        visitor.WaitForLoading();
        visitor.Wait(1);
        return screen;
    }
}
