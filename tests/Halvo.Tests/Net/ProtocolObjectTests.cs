using System;
using System.Linq;
using Ardun.Runtime.Serialization;
using Engine;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class ProtocolObjectTests
{
    [Fact]
    public void PropertiesComeFromTheWholeLineOfClasses()
    {
        Assert.Equal("Third First Second", string.Join(' ', new Child().GetProperties().Select(property => property.Name)));
        Assert.Equal(2, new Parent().GetPropertiesCount());
        Assert.Equal(0, new RoomLeaveMessage().GetPropertiesCount());
        var child = new Child();
        Assert.Equal((0, "none"), (child.GetValue(Parent.First), child.GetValue(Parent.Second)));
        child.SetValue(Parent.First, 5);
        child.SetValue(Parent.Second, null);
        Assert.Equal((5, null), (child.GetValue(Parent.First), child.GetValue(Parent.Second)));
        child.SetValue(Parent.First, null);
        Assert.Equal(0, child.GetValue(Parent.First));
        Assert.True(Parent.First.CompareTo(Parent.Second) < 0);
    }

    [Theory]
    [InlineData("", typeof(string), "Name cannot be empty.")]
    [InlineData("x", typeof(string), "ownerType needs to be a subclass of type ProtocolObject.")]
    public void WrongRegistrationsAreRefused(string name, Type owner, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => ProtocolProperty.Register(name, owner, typeof(int))).Message);

    [Fact]
    public void HeadOfBitsKnowsItsCodes()
    {
        var head = new BantehuProtocolObject();
        head.SetValue(BantehuProtocolObject.EventCodeProperty, (byte)7);
        head.SetValue(BantehuProtocolObject.PayloadLengthProperty, 9UL);
        Assert.Equal((0, 7, (false, 9UL)), (head.NamespaceCode, head.EventCode, head.GetHeader()));
        // The bits follow one another without a gap.
        var places = head.GetProperties().Select(property => (BantehuHeaderPropertyMetadata)property.Metadata).ToArray();
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.Equal(pair.First.BitOffset + pair.First.Width, pair.Second.BitOffset));
    }

    [Fact]
    public void FormatterReadsFramesInPiecesAndGoesOnAfterADamagedOne()
    {
        var formatter = new MsgPackFormatter((_, _) => new RoomRematchCanceledMessage());
        var frame = PackedValue.Write(new PackedMap { [0] = 2L, [1] = 1L, [2] = new PackedMap { [1] = "12" } });
        var context = formatter.BeginDeserialize(FormatterStates.Remoting);
        formatter.Deserialize(context, new byte[] { 0xC0 });
        Assert.Throws<FormatException>(() => formatter.EndDeserialize(context));
        foreach (var piece in frame.Chunk(3)) Assert.False(formatter.Deserialize(context, piece));
        Assert.Equal(12, Assert.IsType<RoomRematchCanceledMessage>(Assert.Single(formatter.EndDeserialize(context))).userId);
        Assert.Throws<ArgumentException>(() => formatter.Deserialize(default, frame));
    }

    class Parent : ProtocolObject
    {
        public static readonly ProtocolProperty First = ProtocolProperty.Register("First", typeof(Parent), typeof(int));
        public static readonly ProtocolProperty Second = ProtocolProperty.Register("Second", typeof(Parent), typeof(string), new ProtocolPropertyMetadata("none"));
    }

    sealed class Child : Parent
    {
        public static readonly ProtocolProperty Third = ProtocolProperty.Register("Third", typeof(Child), typeof(long));
    }
}
