using System;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Memory of the device into which the vertices of a frame are written: a ring of buffers, so that none is overwritten while
/// the device still reads it. Small buffers keep a software renderer busy on all cores while the next one is being filled.
/// </summary>
sealed unsafe class VertexStream
{
    const int Vertices = 12 * 1024;
    const int Indices = 18 * 1024;

    readonly GL gl;
    readonly Slot[] slots;
    int current;
    Vertex* vertices;
    int* indices;

    /// <param name="gl">The device.</param>
    /// <param name="readsAtOnce">A software renderer has read the vertices when a draw call returns: few buffers stay in the processor's cache.</param>
    public VertexStream(GL gl, bool readsAtOnce)
    {
        this.gl = gl;
        slots = new Slot[readsAtOnce ? 2 : 16];
        for (var i = 0; i < slots.Length; i++)
        {
            ref var slot = ref slots[i];
            slot.Layout = gl.GenVertexArray();
            slot.VertexBuffer = gl.GenBuffer();
            slot.IndexBuffer = gl.GenBuffer();
            gl.BindVertexArray(slot.Layout);
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, slot.VertexBuffer);
            gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, slot.IndexBuffer);
            gl.EnableVertexAttribArray(0);
            gl.EnableVertexAttribArray(1);
            gl.EnableVertexAttribArray(2);
            var size = (uint)sizeof(Vertex);
            gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
            gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)12);
            gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)16);
        }
    }

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public bool IsOpen => vertices != null;

    public bool Fits(int moreVertices, int moreIndices) =>
        vertices != null && VertexCount + moreVertices <= slots[current].VertexRoom && IndexCount + moreIndices <= slots[current].IndexRoom;

    /// <summary>Opens the next buffer, with room for at least this much.</summary>
    public void Open(int leastVertices, int leastIndices)
    {
        current = (current + 1) % slots.Length;
        ref var slot = ref slots[current];
        if (slot.Fence != 0)
        {
            gl.ClientWaitSync(slot.Fence, SyncObjectMask.Bit, 1_000_000_000);
            gl.DeleteSync(slot.Fence);
            slot.Fence = 0;
        }
        gl.BindVertexArray(slot.Layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, slot.VertexBuffer);
        if (slot.VertexRoom < Math.Max(leastVertices, Vertices))
        {
            slot.VertexRoom = Math.Max(leastVertices, Vertices);
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(slot.VertexRoom * sizeof(Vertex)), null, BufferUsageARB.StreamDraw);
        }
        if (slot.IndexRoom < Math.Max(leastIndices, Indices))
        {
            slot.IndexRoom = Math.Max(leastIndices, Indices);
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(slot.IndexRoom * sizeof(int)), null, BufferUsageARB.StreamDraw);
        }
        const MapBufferAccessMask access = MapBufferAccessMask.WriteBit | MapBufferAccessMask.UnsynchronizedBit | MapBufferAccessMask.InvalidateRangeBit;
        vertices = (Vertex*)gl.MapBufferRange(BufferTargetARB.ArrayBuffer, 0, (nuint)(slot.VertexRoom * sizeof(Vertex)), access);
        indices = (int*)gl.MapBufferRange(BufferTargetARB.ElementArrayBuffer, 0, (nuint)(slot.IndexRoom * sizeof(int)), access);
        if (vertices == null || indices == null) throw new InvalidOperationException("The graphics device gives no memory for vertices.");
        (VertexCount, IndexCount) = (0, 0);
    }

    /// <summary>Room in the open buffer; call <see cref="Fits"/> before. Indices count from <paramref name="first"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Take(int vertexCount, int indexCount, out Span<Vertex> newVertices, out Span<int> newIndices, out int first)
    {
        first = VertexCount;
        newVertices = new Span<Vertex>(vertices + VertexCount, vertexCount);
        newIndices = new Span<int>(indices + IndexCount, indexCount);
        VertexCount += vertexCount;
        IndexCount += indexCount;
    }

    /// <summary>Ends the writing; the buffer can be drawn from until the next one is opened.</summary>
    public void Close()
    {
        gl.UnmapBuffer(BufferTargetARB.ArrayBuffer);
        gl.UnmapBuffer(BufferTargetARB.ElementArrayBuffer);
        vertices = null;
        indices = null;
    }

    /// <summary>Everything that reads the buffer has been sent.</summary>
    public void MarkDrawn() => slots[current].Fence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);

    struct Slot
    {
        public uint Layout;
        public uint VertexBuffer;
        public uint IndexBuffer;
        public int VertexRoom;
        public int IndexRoom;
        public nint Fence;
    }
}
