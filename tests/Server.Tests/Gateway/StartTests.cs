using System.Threading.Tasks;
using Xunit;

namespace Server.Tests;

public class StartTests
{
    [Fact]
    public async Task From_the_first_address_to_a_session()
    {
        using var house = new ServerHouse();
        using var client = house.Client();
        var endpoint = (await client.Get("endpoint", ("version", "1.002001"))).Fine();
        Assert.Equal(house.Server.Address.ToString(), endpoint["api"]);
        Assert.Equal("1.002001", (await client.Get("android/required_version")).Fine()["requiredVersion"]);
        Assert.Equal(false, (await client.Challenged("pre_signup", ("uuid", client.Uuid), ("ad_id", ""), ("os_type", 2))).Fine()["isRegistered"]);
        Assert.Equal(1005, (await client.Login()).Error);
        client.Token = (string)(await client.Challenged("signup", ("uuid", client.Uuid), ("device_id", null))).Fine()["token"]!;
        Assert.Equal(1019, (await client.Login()).Error);
        (await client.Challenged("accept_terms_of_service", ("token", client.Token))).Fine();
        Assert.True((await client.Login()).Fine().Refresh);

        // The device is known from now on, also after a restart; the older token ends.
        house.Restart();
        using var later = house.Client();
        later.Uuid = client.Uuid;
        later.Token = (string)(await later.Challenged("pre_signup", ("uuid", later.Uuid), ("ad_id", ""), ("os_type", 2))).Fine()["token"]!;
        (await later.Login()).Fine();
        later.Token = client.Token;
        Assert.Equal(1005, (await later.Login()).Error);
    }
}
