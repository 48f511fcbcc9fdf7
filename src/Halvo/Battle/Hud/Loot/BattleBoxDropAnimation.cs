/*
 * Plays the jump of a dropped box and then carries it to a goal in the world of the stage. Setup
 * fixes the type of an instance and hides it; Play may follow many times. The clock stays negative
 * during the jump, and the end of that animation sets it to zero, which starts the flight.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A box jumps out of somebody who has fallen, waits a moment, and flies to its counter.</summary>
public abstract class BattleBoxDropAnimation : AfterEffectsAnimation
{
    const float FlyingDuration = 0.33f;

    [Layout] Canvas canvas = null!;

    Camera camera = null!;
    Vector3 dropPosition;
    float time = float.MinValue;

    public Battle.DropItemType type { get; private set; }

    public bool playing { get; private set; }

    public void Setup(Battle.DropItemType type, Camera camera3d)
    {
        (this.type, camera, canvas.Camera) = (type, camera3d, camera3d);
        Object.Active = false;
        Placement.LocalScale = new Vector3(MathUtil.PerPixelToWorldScale);
    }

    public void Play(Vector3 dropPosition, int sortingOrder)
    {
        BaseScene.PlaySe("se_box_appear");
        Object.Active = playing = true;
        (this.dropPosition, time, canvas.Order) = (dropPosition, float.MinValue, sortingOrder);
        Stand(dropPosition);
        // The callback releases the box; until then UpdatePerFrame only keeps it standing.
        Play(() => time = 0);
    }

    public void UpdatePerFrame(out bool justEnd, float deltaTime, Vector3 goal)
    {
        justEnd = false;
        // After the flight this branch would put the box back at its start, so callers ask playing
        // first.
        if (time is < 0 or >= FlyingDuration)
        {
            Stand(dropPosition);
            return;
        }
        // Even speed towards a goal that may move: at 0.165 s the box is halfway.
        Stand(Vector3.Lerp(dropPosition, goal, time / FlyingDuration));
        time += deltaTime;
        if (time < FlyingDuration) return;
        // Hidden in the same frame as justEnd is reported, and free for the next Play.
        Object.Active = playing = false;
        justEnd = true;
    }

    void Stand(Vector3 place)
    {
        Placement.Position = place;
        // Copied anew each time, so that the box keeps facing a turning camera.
        Placement.LocalRotation = camera.Placement.LocalRotation;
    }
}
