using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A layer whose things are drawn in the order of the board's rows.</summary>
public abstract class BattleOverAvatarUiSortingLayer<T> : Component, IUiComponent, IPerFrameUpdatableComponent where T : Component, IOverAvatarUi
{
    static readonly Comparison<UsingInstance> ByRow = static (a, b) => (a.stageY, a.number).CompareTo((b.stageY, b.number));

    readonly Dictionary<IOverAvatarUiLocator, UsingInstance> usingInstances = [];
    readonly List<UsingInstance> inOrder = [];
    bool needSort;
    bool disposed;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => disposed;

    protected BattleOverAvatarUiManager Manager { get; private set; } = null!;

    protected OverAvatarUiPool<T> Pool { get; private set; } = null!;

    protected void Setup(BattleOverAvatarUiManager manager, OverAvatarUiPool<T> pool) => (Manager, Pool) = (manager, pool);

    public abstract T Get(IOverAvatarUiLocator locator);

    public void SetNeedForSort() => needSort = true;

    public void Release(IOverAvatarUiLocator locator, T element)
    {
        if (disposed || !usingInstances.TryGetValue(locator, out var used) || used.element == null) return;
        Pool.Release(element);
        used.element = null;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        foreach (var (locator, used) in usingInstances)
        {
            if (used.element is not { } element || !element.Object.Active) continue;
            UpdateElement(locator, used, element, deltaTime);
            var row = RowOf(locator, element);
            if (used.stageY == row) continue;
            used.stageY = row;
            needSort = true;
        }
    }

    public virtual void Dispose()
    {
        disposed = true;
        Pool?.Dispose();
        usingInstances.Clear();
        inOrder.Clear();
    }

    /// <summary>One for each anchor, kept for its next element.</summary>
    protected UsingInstance GetInstance(IOverAvatarUiLocator locator, string rootName)
    {
        if (usingInstances.TryGetValue(locator, out var used)) return used;
        used = new UsingInstance(new SceneObject(rootName, Object).Rect, inOrder.Count) { stageY = locator.stageY };
        usingInstances.Add(locator, used);
        inOrder.Add(used);
        return used;
    }

    protected virtual int RowOf(IOverAvatarUiLocator locator, T element) => locator.stageY;

    protected abstract void UpdateElement(IOverAvatarUiLocator locator, UsingInstance used, T element, float deltaTime);

    /// <summary>Rows near the viewer cover those behind them.</summary>
    protected override void OnLateUpdate()
    {
        if (!needSort || disposed) return;
        needSort = false;
        inOrder.Sort(ByRow);
        foreach (var used in inOrder) used.root.Object.MoveToFront();
    }

    protected sealed class UsingInstance(UiRect root, int number)
    {
        public readonly UiRect root = root;
        public readonly int number = number;
        public T? element;
        public int stageY;

        public void Place(Vector3 position, float scale)
        {
            root.LocalPosition = position;
            root.LocalScale = new Vector3(scale, scale, 1);
        }
    }
}
