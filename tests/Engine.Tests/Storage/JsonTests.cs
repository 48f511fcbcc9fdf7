using System;
using System.Collections.Generic;
using System.Globalization;
using Xunit;
using Xunit.Abstractions;

namespace Engine.Tests.Storage;

public class JsonTests(ITestOutputHelper output)
{
    public enum Rank { None, Bronze, Silver }

    [JsonObject(JsonNames.SnakeCase)]
    public class Card
    {
        public long cardId { get; set; }
        public int Level { get; set; } = 7;
        public float power { get; set; }
        public Rank rank { get; set; }
        public int? bonus { get; set; }
        public string? name { get; set; }
        public string trimmed { get; set => field = value.Trim(); } = "";
        public DateTime obtainedAt { get; set; }
        public List<int>? rangeInfo;
        public Dictionary<string, object?>? extra { get; set; }
        public List<Card>? parts { get; set; }
        public string Label => $"#{cardId}";
        [JsonIgnore] public object? Cache { get; set; }
    }

    public class BigCard : Card { public bool isHuge { get; set; } }

    [JsonObject(JsonNames.SnakeCase, OptIn = true)]
    public class Request
    {
        [JsonKey("connection_id", Required = true)] string? connection = "c1";
        [JsonKey] public int? page { get; set; }
        [JsonKey(Required = true)] public string? session => Current;
        public string Other { get; set; } = "never";
        public string? Current = "s1";
        public void Break() => connection = null;
        public string? Connection => connection;
    }

    public record Spot(int Id, string Name);

    public class Effect
    {
        public string name = "";
        public float[] diffPos = [0, 0];
        public Rank rank = Rank.Silver;
        public int Hidden { get; set; }
    }

    // key text in the object → member read back as invariant text
    [Theory]
    [InlineData("""{"card_id":9007199254740993}""", "cardId", "9007199254740993")]
    [InlineData("""{"CARDID":5}""", "cardId", "5")]
    [InlineData("""{"cardId":"12"}""", "cardId", "12")]
    [InlineData("""{"\u0063ard_id":6}""", "cardId", "6")]
    [InlineData("""{"unknown":{"a":[1,{"cardId":3}]},"cardId":4}""", "cardId", "4")]
    [InlineData("""{}""", "Level", "7")]
    [InlineData("""{"level":null}""", "Level", "7")]
    [InlineData("""{"level":3.0}""", "Level", "3")]
    [InlineData("""{"rank":2}""", "rank", "Silver")]
    [InlineData("""{"rank":99}""", "rank", "99")]
    [InlineData("""{"bonus":null}""", "bonus", "")]
    [InlineData("""{"bonus":1}""", "bonus", "1")]
    [InlineData("""{"power":1}""", "power", "1")]
    [InlineData("""{"name":"名前\n\"x\""}""", "name", "名前\n\"x\"")]
    [InlineData("""{"trimmed":" x "}""", "trimmed", "x")]
    [InlineData("""{"obtainedAt":"2024-05-01 12:34:56"}""", "obtainedAt", "05/01/2024 12:34:56")]
    [InlineData("""{"obtainedAt":"2024-05-01 12:34:56.789"}""", "obtainedAt", "05/01/2024 12:34:56")]
    [InlineData("""{"obtainedAt":"2024-05-01T12:34:56+09:00"}""", "obtainedAt", "05/01/2024 12:34:56")]
    [InlineData("""{"label":"x","cache":3}""", "Cache", "")]
    public void Reads(string json, string member, string expected)
    {
        var card = Json.Read<Card>(json);
        var value = typeof(Card).GetProperty(member)!.GetValue(card);
        Assert.Equal(expected, Convert.ToString(value, CultureInfo.InvariantCulture));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"level\":1")]
    [InlineData("{\"level\":1} x")]
    [InlineData("[1]")]
    [InlineData("{\"level\":\"high\"}")]
    [InlineData("{\"level\":99999999999}")]
    [InlineData("{\"range_info\":3}")]
    public void Refuses(string json)
    {
        Assert.Throws<JsonError>(() => Json.Read<Card>(json));
        if (json == "" || json.EndsWith('x')) Assert.Null(JsonValue.Parse(json));
    }

    [Fact]
    public void What_is_written_reads_back_the_same()
    {
        Card card = new BigCard
        {
            cardId = long.MaxValue, power = 2, rank = (Rank)40, name = "火 & <b>", obtainedAt = new(2024, 5, 1, 0, 0, 0, 250), rangeInfo = [1, 2], isHuge = true,
            extra = new() { ["a"] = 1L, ["b"] = 1.0, ["c"] = null, ["d"] = new List<object?> { "x", true } }, parts = [new() { Level = 2 }], Cache = new(),
        };
        var text = Json.Write(card);
        var back = Json.Read<BigCard>(text)!;
        Assert.Equal(text, Json.Write(back));
        Assert.Contains("\"card_id\":9223372036854775807", text);
        Assert.Contains("\"name\":\"火 & <b>\"", text);
        Assert.DoesNotContain("abel", text);
        Assert.Equal((1L, 1.0, true), (back.extra!["a"], back.extra["b"], back.isHuge));
        Assert.Equal(new Spot(3, "港"), Json.Read<Spot>(Json.Write(new Spot(3, "港"))));
    }

    [Fact]
    public void Only_marked_members_travel_and_required_ones_must_be_there()
    {
        var request = new Request();
        Assert.Equal("""{"page":null,"session":"s1","connection_id":"c1"}""", Json.Write(request));
        Assert.Equal("c2", Json.Read<Request>("""{"connection_id":"c2","other":"x","session":"s9"}""")!.Connection);
        Assert.Throws<JsonError>(() => Json.Read<Request>("""{"page":1}"""));
        request.Current = null;
        Assert.Throws<JsonError>(() => Json.Write(request));
        request.Current = "s";
        request.Break();
        Assert.Throws<JsonError>(() => Json.Write(request));
    }

    public record struct Pair(int left, string? right);

    public class Closet<T> { public byte before; public T? held { get; init; } public byte after; }

    /// <summary>Each kind of value lies between two others, which would suffer if it were put in a wrong place.</summary>
    [Fact]
    public void Every_kind_of_member_has_its_own_place()
    {
        Keeps(true);
        Keeps((sbyte)-7);
        Keeps(short.MinValue);
        Keeps(0x1_0000_0000);
        Keeps(ulong.MaxValue);
        Keeps(-0.25f);
        Keeps(256.0);
        Keeps<int?>(256);
        Keeps<bool?>(false);
        Keeps<DateTime?>(new DateTime(2024, 5, 1, 12, 34, 56));
        Keeps(DayOfWeek.Friday);
        Keeps(new Pair(256, "right"));
        Keeps<Pair?>(new Pair(1, null));
        Keeps("text");
        Keeps(new Spot(1, "here"));
        Keeps(new[] { 1, 2 });
        Keeps<IReadOnlyList<string>>(["a", "b"]);
        Keeps(new Dictionary<int, Pair> { [3] = new(4, "four") });
        Keeps<object>(5L);

        static void Keeps<T>(T value)
        {
            var read = Json.Read<Closet<T>>(Json.Write(new Closet<T> { before = 0xA5, held = value, after = 0x5A }))!;
            Assert.Equivalent((0xA5, value, 0x5A), ((int)read.before, read.held, (int)read.after), strict: true);
        }
    }

    [JsonObject(JsonNames.SnakeCase, Strict = true)]
    public abstract record Order { [JsonKey] public string? Note { get; init; } }
    public record BuyOrder(string itemName, List<int>? sizes, int? count) : Order;

    [Fact]
    public void Strict_classes_refuse_null_where_their_types_do()
    {
        Assert.Equal("""{"note":null,"item_name":"茶","sizes":null,"count":null}""", Json.Write(new BuyOrder("茶", null, null)));
        Assert.Throws<JsonError>(() => Json.Write(new BuyOrder(null!, [], 1)));
    }

    sealed class UnixDates : JsonConverter<DateTime>
    {
        public override DateTime Read(object? plain) => DateTime.UnixEpoch.AddSeconds((long)plain!);
        public override object? Write(DateTime value) => (long)(value - DateTime.UnixEpoch).TotalSeconds;
    }

    [Fact]
    public void A_converter_holds_for_its_call_only()
    {
        var card = Json.Read<Card>("""{"obtained_at":86400}""", new UnixDates())!;
        Assert.Equal(new DateTime(1970, 1, 2), card.obtainedAt);
        Assert.Contains("\"obtained_at\":86400", Json.Write(card, false, new UnixDates()));
        Assert.Contains("\"obtained_at\":\"1970-01-02 00:00:00\"", Json.Write(card));
    }

    [Fact]
    public void The_second_form_fills_fields_only()
    {
        var effect = Json.ReadFields<Effect>("""{"diffPos":[1.5,2],"Hidden":4,"rank":1,"other":[]}""")!;
        Assert.Equal((1.5f, 2f, 0, Rank.Bronze, ""), (effect.diffPos[0], effect.diffPos[1], effect.Hidden, effect.rank, effect.name));
    }

    [Fact]
    public void A_document_of_several_megabytes_is_read_quickly()
    {
        var cards = new List<Card>();
        for (var i = 0; i < 30000; i++)
            cards.Add(new Card { cardId = i, name = $"カード{i}", power = i * 0.5f, obtainedAt = new(2024, 5, 1, 1, 2, 3), rangeInfo = [i, 2, 3] });
        var bytes = Json.WriteBytes(cards);
        var best = double.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            // What else the machine has to do does not count.
            var before = Environment.CpuUsage.TotalTime;
            Assert.Equal(30000, Json.Read<List<Card>>(bytes)!.Count);
            best = Math.Min(best, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
        }
        output.WriteLine($"{bytes.Length / 1e6:0.0} MB in {best:0} ms");
        Assert.InRange(best, 0, 500);
    }
}
