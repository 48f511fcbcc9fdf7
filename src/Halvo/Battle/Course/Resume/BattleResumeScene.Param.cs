using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleResumeScene
{
    /// <param name="screenshot">The battle's last picture.</param>
    /// <param name="retrying">The same quest again.</param>
    /// <param name="story">What is told next.</param>
    public sealed record Param(int questId, Sprite? screenshot, bool retrying, Param.Story? story)
    {
        /// <summary>One scenario, of whatever kind.</summary>
        public sealed class Story
        {
            public Story(bool isCleared, GameStoryMasterData story) => (this.isCleared, gameStory) = (isCleared, story);

            public Story(bool isCleared, CharacterStoryMasterData story) => (this.isCleared, characterStory) = (isCleared, story);

            public Story(bool isCleared, EventStoryMasterData story) => (this.isCleared, eventStory) = (isCleared, story);

            public bool isCleared { get; }
            public GameStoryMasterData? gameStory { get; }
            public CharacterStoryMasterData? characterStory { get; }
            public EventStoryMasterData? eventStory { get; }

            public void Start()
            {
                if (gameStory != null) StorySceneUtil.StartGameStorySceanrio(gameStory, isSkipAdv: false, isSkipBattle: false, isCleared, isSkipCharacterSelect: true);
                else if (characterStory != null) StorySceneUtil.StartCharacterStoryScenario(characterStory, isSkipAdv: false, isSkipBattle: false, isCleared, isSkipCharacterSelect: true);
                else if (eventStory != null) StorySceneUtil.StartEventStorySceanrio(eventStory, isSkipAdv: false, isSkipBattle: false, isCleared, isSkipCharacterSelect: true);
            }
        }
    }
}
