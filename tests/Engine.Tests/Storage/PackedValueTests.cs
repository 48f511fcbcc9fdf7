using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Storage;

public class PackedValueTests
{
    // The number 5 as key and 7 as value in every width, signed and unsigned.
    [Theory]
    [InlineData("810507")]
    [InlineData("81cc05cc07")]
    [InlineData("81cd0005d007")]
    [InlineData("81ce00000005d10007")]
    [InlineData("81cf0000000000000005d200000007")]
    [InlineData("81d30000000000000005cf0000000000000007")]
    [InlineData("8205 07 a178 01")]
    public void Numbers_count_by_value(string hex) =>
        Assert.Equal(7L, ((PackedMap)PackedValue.Read(Convert.FromHexString(hex.Replace(" ", "")))!)[5]);

    [Fact]
    public void Nested_values_come_back()
    {
        var message = new PackedMap { [0] = 4, [2] = new PackedMap { [1] = "名前", [300] = new List<object?> { long.MinValue, true, null, 1.5 } } };
        var payload = (PackedMap)((PackedMap)PackedValue.Read(PackedValue.Write(message))!)[2]!;
        Assert.Equal("名前", payload[1]);
        Assert.Equal([long.MinValue, true, null, 1.5], (List<object?>)payload[300]!);
    }

    [Theory]
    [InlineData("")]
    [InlineData("8105")]
    [InlineData("ddffffffff")]
    [InlineData("dfffffffff01")]
    [InlineData("a5616263")]
    public void Damaged_messages_are_refused(string hex) =>
        Assert.Throws<FormatException>(() => PackedValue.Read(Convert.FromHexString(hex)));

    [Fact]
    public void Endless_nesting_is_refused()
    {
        var deep = new byte[100000];
        Array.Fill(deep, (byte)0x91);
        Assert.Throws<FormatException>(() => PackedValue.Read(deep));
    }
}
