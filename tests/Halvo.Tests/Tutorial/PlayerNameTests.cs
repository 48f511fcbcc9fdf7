using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.Tutorial;

public sealed class PlayerNameTests : OnlineTest
{
    /// <summary>Whatever the field takes, the server takes, and no letter more.</summary>
    [Fact]
    public void LongestNameOfTheFieldIsTheLongestOfTheServer()
    {
        SignIn();
        var field = SceneObject.Instantiate(Engine.Assets.Load<GeneralTextInputPopup>("Tutorial/NameInput")!).Object.GetBelow<HalvoInputField>(inactive: true)!;
        Assert.True(Name(field.characterLimit));
        Assert.Equal(field.characterLimit, MyUserData.Instance!.user.name.Length);
        Assert.False(Name(field.characterLimit + 1));
    }

    bool Name(int letters)
    {
        var call = Services.Get<UserService>().EditName(new string('あ', letters));
        Wait(() =>
        {
            foreach (var popup in Popups.Popups.ToArray()) popup.Close();
            return call.IsCompleted;
        });
        return call.Success;
    }
}
