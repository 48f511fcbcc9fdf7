using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>The frames of the page that is shown.</summary>
public sealed class StoryAdvFrameManager : BaseScript
{
    const double FadeSeconds = 0.2;

    [Layout] UiRect root = null!;
    [Layout] UiRect signs = null!;
    [Layout] SceneObject frameTemplate = null!;

    readonly SortedDictionary<int, StoryAdvFrame> frames = [];
    SceneObjectPoolManager<StoryAdvFrame>? pool;
    Material? material;

    /// <summary>The first page slides in, later ones fade.</summary>
    bool hasBeenShown;

    public StoryAdvFrame? GetTalkingCharacterFrame() => frames.Values.FirstOrDefault(static frame => frame.isTalking);

    public StoryAdvFrame? GetCharacterFrame(string character) => frames.Values.FirstOrDefault(frame => frame.data!.characterKey == character);

    /// <summary>Done when everything that it shows is there.</summary>
    public Operation Place(int index, StoryAdvFrameData data)
    {
        pool ??= new(() => SceneObject.Instantiate(frameTemplate, root.Object).Get<StoryAdvFrame>()!);
        if (frames.Remove(index, out var old)) pool.Return(old);
        var frame = frames[index] = pool.Obtain();
        frame.Object.MoveToFront();
        return frame.Show(data, material, signs);
    }

    /// <summary>
    /// The old frame leaves, then the new one comes in. It stands ready at once: faces and signs that the script names behind it are for
    /// whoever comes.
    /// </summary>
    public Sequence Replace(int index, StoryAdvFrameData data)
    {
        var steps = SetAllCharacterNotTalking();
        if (frames.Remove(index, out var old)) steps.Append(old.SlideOut().OnComplete(() => pool!.Return(old)));
        Place(index, data);
        return steps.Append(frames[index].SlideIn());
    }

    public void ReturnAllFrame()
    {
        pool?.ReturnAll();
        frames.Clear();
    }

    /// <summary>First the views, one after the other; then people, each a little later after the one before.</summary>
    public Sequence ShowAll()
    {
        var steps = new Sequence();
        if (frames.Count > 0) steps.Call(static () => SoundData.Play(SoundData.CommonSe.DrawLine));
        foreach (var view in frames.Values.Where(static frame => frame.data!.npcId == null)) steps.Append(view.FadeTo(true));
        var (start, delay) = (steps.End, 0);
        steps.Wait(hasBeenShown ? 0.6 : FadeSeconds);
        foreach (var person in frames.Values.Where(static frame => frame.data!.npcId != null))
        {
            start += ++delay * Const.spf;
            steps.Insert(start, hasBeenShown ? person.FadeTo(true) : person.SlideIn());
        }
        hasBeenShown = true;
        return steps.Wait(0.1);
    }

    public Sequence HideAll()
    {
        var steps = new Sequence().Wait(FadeSeconds);
        foreach (var frame in frames.Values) steps.Insert(0, frame.FadeTo(false));
        return steps;
    }

    /// <summary>All others turn away. Who is not on the page is only a voice.</summary>
    public Sequence SetCharacterTalking(string character)
    {
        var steps = Silence(character);
        var grows = frames.Values.Count(static frame => frame.data!.npcId != null) > 1;
        var speaker = GetCharacterFrame(character) is { data.npcId: not null } frame ? frame : null;
        if (speaker != null) steps.Append(speaker.Talk(true, grows));
        return MakeRoom(steps, grows ? speaker : null);
    }

    public Sequence SetAllCharacterNotTalking() => MakeRoom(Silence(null), null);

    public void HideAllEmoticion()
    {
        foreach (var frame in frames.Values) frame.HideEmoticon();
    }

    public Tween Shake() => root.Shake(0.5, 40, 20, 90, false);

    public void SetMaterial(Material? material)
    {
        this.material = material;
        foreach (var frame in frames.Values) frame.SetMaterial(material);
    }

    Sequence MakeRoom(Sequence steps, StoryAdvFrame? speaker)
    {
        foreach (var frame in frames.Values) steps.Insert(0, frame.MakeRoom(speaker));
        return steps;
    }

    Sequence Silence(string? except)
    {
        var steps = new Sequence();
        foreach (var frame in frames.Values)
            if (frame.isTalking && frame.data!.characterKey != except) steps.Insert(0, frame.Talk(false, false));
        return steps;
    }
}
