/*
 * Turns pointer callbacks into the state of two fingers. Note queues each event as it comes, and
 * Apply plays the queue back once a frame, after prevPosition has been set to position, so that
 * their difference is one frame's movement. Find decides which slot an event belongs to.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleStageCollider
{
    /// <summary>A finger and how far it has come since the last frame.</summary>
    public struct Pointer
    {
        public int id;
        public Vector2 position, prevPosition;
        public bool used;
    }

    readonly record struct PointerEvent(PointerEvent.Type type, int id, Vector2 position)
    {
        public enum Type { None = 0, Down = 1, Up = 2, Move = 3 }
    }

    /// <summary>Set by whoever makes use of a tap.</summary>
    public sealed class EventProcessedFlag
    {
        bool _eventProcessed;

        public bool IsSet() => _eventProcessed;

        public void Set() => _eventProcessed = true;

        public void Reset() => _eventProcessed = false;
    }

    void Note(PointerEvent.Type type, Engine.Pointer pointer)
    {
        // Flips y to count from the top and scales to a width of 1136: on a screen of 2272 by
        // 1280, pixel (200, 1180) becomes (100, 50).
        if (!IsDisposed) _pointerEvents.Enqueue(new PointerEvent(type, pointer.Id, new Vector2(pointer.Position.X, Screen.Height - pointer.Position.Y) * (ScreenWidth / Screen.Width)));
    }

    void Apply(PointerEvent happened)
    {
        var isDown = happened.type == PointerEvent.Type.Down;
        // A third finger finds no slot, so its moves and its lifting are dropped here too.
        if (Find(happened.id, isDown) is not { } index) return;
        ref var taken = ref pointers[index];
        switch (happened.type)
        {
            case PointerEvent.Type.Down:
                taken = new Pointer { id = happened.id, position = happened.position, prevPosition = happened.position, used = true };
                break;
            case PointerEvent.Type.Move:
                taken.position = happened.position;
                break;
            case PointerEvent.Type.Up:
                // Only the mark goes. A second Up for the same finger, as when both OnPointerUp
                // and OnEndDrag report it, then finds no slot and does nothing.
                taken.used = false;
                break;
        }
    }

    /// <summary>The one with that id; a new finger may also take one that is free.</summary>
    int? Find(int id, bool isNew)
    {
        int? free = null;
        for (var i = 0; i < pointers.Length; i++)
        {
            if (pointers[i].id == id && (pointers[i].used || isNew)) return i;
            if (isNew && !pointers[i].used) free ??= i;
        }
        return free;
    }
}
