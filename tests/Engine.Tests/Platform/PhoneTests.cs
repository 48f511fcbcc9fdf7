/*
 * Checks the services that stand in for those of a phone: objects called by class and method name,
 * the opening of web pages, and the advertising id. Phone hands out an object from a registered
 * type or by a static name, and Call finds the method by its name and converts the result to the
 * type asked for. The id is answered by callback in a later frame, so that test has to run frames
 * before it looks.
 */
using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Platform;

public class PhoneTests : HostTest
{
    public sealed class Shop(string listener)
    {
        public string Buy(long price, string name) => $"{listener} {price} {name}";
        public void Fail() => throw new InvalidOperationException("sold out");
    }

    [Fact]
    public void Services_are_called_by_name()
    {
        Phone.Register("com.maker.Shop", typeof(Shop));
        // The type was registered under com.maker, yet org.other finds it: the last part of the
        // name decides.
        using var shop = Phone.Create("org.other.Shop", "Root");
        Assert.Equal("Root 5 名", shop.Call<string>("Buy", 5, "名"));
        // The exception of the called method arrives as it was thrown, not wrapped in a
        // TargetInvocationException as plain reflection would do.
        Assert.Equal("sold out", Assert.Throws<InvalidOperationException>(() => shop.Call("Fail")).Message);
        Assert.Throws<InvalidOperationException>(() => Phone.Create("System.IO.File"));

        Phone.Static("com.maker.PasteBoard").Call("setClipBoardString", "code");
        Assert.Equal("code", Host.Platform.Clipboard);
        var battery = Phone.Static("BatteryOverseer");
        Assert.Equal(1f, battery.Call<float>("BatteryLevel") / battery.Call<int>("BatteryScale"));

        Phone.RegisterSilent("Tracker");
        // A silent service takes a call to a method nobody wrote and returns the default of the
        // type, here 0.
        Assert.Equal(0, Phone.Static("Tracker").Call<int>("send", "x", null));
    }

    [Theory]
    [InlineData("https://example.invalid/a b?c=ü", "https://example.invalid/a%20b?c=%C3%BC")]
    [InlineData("HTTP://example.invalid", "http://example.invalid/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("/usr/bin/true", null)]
    [InlineData("--help", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("mailto:a@b.invalid", null)]
    [InlineData("example.invalid", null)]
    public void Only_web_pages_are_opened(string address, string? shown)
    {
        string? opened = null;
        Browser.Opened += text => opened = text;
        Assert.Equal(shown != null, Browser.Open(address));
        Assert.Equal(shown, opened);
    }

    [Fact]
    public void The_advertising_id_comes_once_and_stays()
    {
        var answers = new List<string>();
        for (var i = 0; i < 2; i++) Device.RequestAdvertisingId((id, tracking, error) => answers.Add($"{id}{tracking}{error}"));
        Assert.Empty(answers);
        Frames(3);
        Assert.Equal(2, answers.Count);
        Assert.Equal(answers[0], answers[1]);
        // A Guid in its usual form has 36 characters; with "False" and no error text the answer
        // has 41.
        Assert.Equal(36 + "False".Length, answers[0].Length);
    }
}
