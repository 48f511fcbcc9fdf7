using Engine;

namespace Halvo;

/// <summary>What can be touched while the guide points at it carries a tag.</summary>
public static class TutorialTags
{
    extension(TutorialUtil)
    {
        /// <summary>For a control and all that belongs to it.</summary>
        public static void SetTag(TutorialManager.TagName tag, SceneObject place) => place.SetTag(tag.ToString(), deep: true);
    }
}
