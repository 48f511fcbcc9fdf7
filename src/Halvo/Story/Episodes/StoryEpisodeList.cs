namespace Halvo;

public sealed class StoryEpisodeList : StoryList<StoryEpisodeListData>;
