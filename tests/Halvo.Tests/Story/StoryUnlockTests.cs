using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;
using Kind = Halvo.StoryUnlockPopupContentType;

namespace Halvo.Tests.Story;

public sealed class StoryUnlockTests : WidgetTest
{
    readonly CharacterStoryMasterData last = new() { id = 5, characterStoryEpisodeSeriesId = 3 };

    void Write(CharacterStory.EpisodeType type)
    {
        new List<AvatarMasterData> { new() { id = 1 } }.CreateTable();
        new List<NpcData> { new() { id = 7, name = "モモ" } }.CreateTable();
        new List<CharacterMasterData> { new() { id = 32001, npcId = 7 } }.CreateTable();
        new List<CharacterStoryEpisodeMasterData> { new() { id = 1, characterStoryEpisodeSeriesId = 3, characterMasterId = 32001, type = type } }.CreateTable();
        new List<CharacterStoryMasterData> { last }.CreateTable();
    }

    [Theory]
    [InlineData(Kind.Character, CharacterStory.EpisodeType.AcquireCharacter, 0, "モモ が使用可能に\nなりました")]
    [InlineData(Kind.CharacterStory, CharacterStory.EpisodeType.None, 0, "モモ のキャラストーリーが\n開放されました")]
    [InlineData(Kind.LimitBreak, CharacterStory.EpisodeType.LimitBreakCharacterFirst, 1, "モモ が覚醒可能になりました")]
    [InlineData(Kind.LimitBreak, CharacterStory.EpisodeType.LimitBreakCharacterSecond, 2, "モモ が覚醒可能になりました")]
    public void TellsWhoAndWhat(Kind kind, CharacterStory.EpisodeType type, int stars, string message)
    {
        Write(type);
        var main = kind == Kind.CharacterStory ? new GameStoryMasterData { id = 1, unlockCharacterStoryMasterId = 5 } : null;
        Engine.Assets.Load<StoryUnlockPopupContent>("StoryScene/StoryUnlockPopupContent")!.Open(new(kind, main, main == null ? last : null));
        Frames(20);
        var content = World.FindAll<StoryUnlockPopupContent>().Single().Object;
        Assert.Equal(message, content.Find("message")!.Get<Text>()!.Value);
        Assert.Equal(stars, new[] { "star1", "star2" }.Count(name => content.Find(name)!.Active));
    }

    [Fact]
    public void WrongRowsAreNamed()
    {
        Write(CharacterStory.EpisodeType.AcquireCharacter);
        var content = Engine.Assets.Load<StoryUnlockPopupContent>("StoryScene/StoryUnlockPopupContent")!;
        Assert.Equal("Undefined EpisodeType", Assert.Throws<ArgumentException>(() => content.Open(new(Kind.LimitBreak, characterStoryMasterData: last))).Message);
        Assert.Equal("_popupParam is wrong.", Assert.Throws<ArgumentException>(() => content.Open(new(Kind.Character))).Message);
    }
}
