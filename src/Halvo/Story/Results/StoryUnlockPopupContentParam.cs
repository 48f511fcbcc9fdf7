using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a finished scenario has unlocked, with the row that did it.</summary>
public sealed class StoryUnlockPopupContentParam(
    StoryUnlockPopupContentType unlockType,
    GameStoryMasterData? gameStoryMasterData = null,
    CharacterStoryMasterData? characterStoryMasterData = null,
    FactionStoryMasterData? factionStoryMasterData = null,
    EventStoryMasterData? eventStroyMasterData = null)
{
    public StoryUnlockPopupContentType unlockType { get; } = unlockType;
    public GameStoryMasterData? gameStoryMasterData { get; } = gameStoryMasterData;
    public CharacterStoryMasterData? characterStoryMasterData { get; } = characterStoryMasterData;
    public FactionStoryMasterData? factionStoryMasterData { get; } = factionStoryMasterData;
    public EventStoryMasterData? eventStoryMasterData { get; } = eventStroyMasterData;
    public Action? onClose { get; private set; }

    public void SetOnCloseDelegate(Action? callback) => onClose = callback;
}
