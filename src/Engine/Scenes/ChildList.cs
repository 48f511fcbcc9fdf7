using System;

namespace Engine;

/// <summary>The ordered children of an object. May be walked while children come and go; the walk sees the children of its beginning.</summary>
public readonly struct ChildList
{
    readonly Store store;

    internal ChildList(Store store) => this.store = store;

    public int Count => store.Current.Count;

    public SceneObject this[int index] => index >= 0 && index < Count
        ? store.Current.Items[index]
        : throw new ArgumentOutOfRangeException(nameof(index));

    public Walk GetEnumerator() => new(store.Current);

    public struct Walk : IDisposable
    {
        readonly Row row;
        readonly int count;
        int index;

        internal Walk(Row row)
        {
            this.row = row;
            count = row.Count;
            index = -1;
            row.Walkers++;
        }

        public readonly SceneObject Current => row.Items[index];

        public bool MoveNext() => ++index < count;

        public readonly void Dispose() => row.Walkers--;
    }

    internal sealed class Row
    {
        public SceneObject[] Items = [];
        public int Count;
        public int Walkers;
    }

    internal sealed class Store
    {
        public Row Current = new();

        Row Writable(int room)
        {
            var row = Current;
            if (row.Walkers > 0)
            {
                Current = new Row { Items = new SceneObject[Math.Max(4, row.Count + room)], Count = row.Count };
                Array.Copy(row.Items, Current.Items, row.Count);
                return Current;
            }
            if (row.Count + room > row.Items.Length) Array.Resize(ref row.Items, Math.Max(4, (row.Count + room) * 2));
            return row;
        }

        public int IndexOf(SceneObject child) => Array.IndexOf(Current.Items, child, 0, Current.Count);

        public void Insert(int index, SceneObject child)
        {
            var row = Writable(1);
            index = Math.Clamp(index, 0, row.Count);
            Array.Copy(row.Items, index, row.Items, index + 1, row.Count - index);
            row.Items[index] = child;
            row.Count++;
        }

        public void Remove(SceneObject child)
        {
            var row = Writable(0);
            var index = Array.IndexOf(row.Items, child, 0, row.Count);
            if (index < 0) return;
            row.Count--;
            Array.Copy(row.Items, index + 1, row.Items, index, row.Count - index);
            row.Items[row.Count] = null!;
        }
    }
}
