using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The back of the hero's jacket: scrolls and zooms, and knows what a finger has hit.</summary>
public sealed class GrowthTreeMap : BaseScript
{
    const float WholeScale = 0.382f;
    const float NearScale = 0.78f;
    /// <summary>Between the two the labels stay as they are, so that they don't flicker under the fingers.</summary>
    const float LabelHideScale = 0.51f, LabelShowScale = 0.6f;
    const double CenterSeconds = 0.25;
    const float ShineSeconds = 1.5f;

    /// <summary>Leaves room for the slip beside the chosen patch.</summary>
    static readonly Vector2 chosenPlace = new(-140, 0);

    [Layout] PinchScaleScrollRect scrollRect = null!;
    [Layout] UiRect petalRoot = null!;
    [Layout] UiRect pathRoot = null!;
    [Layout] UiRect nodeRoot = null!;
    [Layout] GrowthTreeNode nodeTemplate = null!;
    [Layout] Image petalTemplate = null!;
    [Layout] Image pathTemplate = null!;
    [Layout] UiRect selectIndicator = null!;
    [Layout] Image rootImage = null!;

    readonly List<(GrowthTreeNode Node, Image Petal, Image Path)> pool = [];
    readonly List<GrowthTreeNode> nodes = [];
    readonly List<PointerHit> hits = [];
    readonly PictureSlot face = new();
    GrowthTreeNode? lastShine;
    bool areLabelsShown;

    /// <summary>A patch was tapped, or null for the cloth beside them.</summary>
    public event Action<GrowthTreeNode?>? onTap;

    public event Action? onScroll;

    public IReadOnlyList<GrowthTreeNode> currentNodeList => nodes;

    public void Initialize(CharacterLargeData character, IReadOnlyCollection<int> unlocked)
    {
        face.Load(_ => character.characterMaster!.LoadGrowthIconAsync(rootImage.Object), sprite => rootImage.Sprite = sprite);
        Show(GrowthTreeNodeParam.Build(MasterData.growthtreemasters.Where(row => row.characterMasterId == character.characterMasterId), unlocked), character.limitBreakLevel);
    }

    public void Show(IReadOnlyList<GrowthTreeNodeParam> roots, int limitBreakLevel)
    {
        var layout = new GrowthTreeLayout(roots);
        Clear();
        foreach (var (param, slot) in layout.Places.OrderByDescending(static place => place.Value.Ring))
        {
            var views = Obtain(nodes.Count);
            views.Node.Setup(param, slot, param.parent == null ? Vector2.Zero : layout.Places[param.parent].Position, views.Petal, views.Path);
            views.Node.UpdateDisplay(limitBreakLevel);
            nodes.Add(views.Node);
        }
        Show(Vector2.Zero, WholeScale);
    }

    public void UpdateDisplay(int limitBreakLevel)
    {
        foreach (var node in nodes) node.UpdateDisplay(limitBreakLevel);
    }

    /// <summary>A limit has been broken: the locks of that level spring open.</summary>
    public void ReleaseLocks(int limitBreakLevel)
    {
        foreach (var node in nodes) node.ReleaseLock(limitBreakLevel);
    }

    public GrowthTreeNode? Find(GrowthTreeNodeParam? param) => nodes.Find(node => node.param == param);

    /// <summary>Brings a patch before the eyes.</summary>
    public void SelectNode(GrowthTreeNode node)
    {
        scrollRect.StopMovement();
        scrollRect.Movement = ScrollMovement.Unrestricted;
        selectIndicator.Object.Active = true;
        selectIndicator.AnchoredPosition = node.Rect.AnchoredPosition;
        selectIndicator.LocalScale = Vector3.One;
        selectIndicator.ScaleTo(1.22f, 0.15).Ease(Ease.OutBack);
        var content = scrollRect.Content!;
        var (from, fromScale) = (content.AnchoredPosition, content.LocalScale.X);
        var scale = MathF.Max(fromScale, NearScale);
        var to = chosenPlace - (node.Rect.AnchoredPosition + nodeRoot.AnchoredPosition) * scale;
        var part = 0f;
        Tweens.To(() => part, value =>
        {
            part = value;
            Place(Vector2.Lerp(from, to, part), fromScale + (scale - fromScale) * part);
        }, 1, CenterSeconds).Ease(Ease.OutCubic).Target(content);
    }

    public void DeselectNode()
    {
        selectIndicator.Object.Active = false;
        scrollRect.Movement = ScrollMovement.Elastic;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollRect.onPointerClick += OnPointerClick;
        scrollRect.onScroll += () => onScroll?.Invoke();
        scrollRect.onScaleUpdate += ShowLabels;
    }

    protected override void Init()
    {
        base.Init();
        Repeat(1, ShineSeconds, Shine);
    }

    /// <summary>What waits breathes.</summary>
    protected override void OnUpdate()
    {
        var phase = (float)(Time.Now % 4 / 2);
        var bright = (phase < 1 ? 1 - phase : phase - 1) * 0.35f + 0.65f;
        foreach (var node in nodes) node.SetBlankColor(new Color(bright, bright, bright));
    }

    protected override void OnDestroy()
    {
        face.Dispose();
        base.OnDestroy();
    }

    /// <summary>While nothing is chosen, one finished patch after another glints; never the same twice.</summary>
    void Shine()
    {
        if (selectIndicator.Object.Active) return;
        var finished = nodes.FindAll(node => node.param.isUnlocked && node != lastShine);
        if (finished.Count == 0) return;
        lastShine = finished[Rng.Range(0, finished.Count)];
        lastShine.Shine();
    }

    void OnPointerClick(Pointer pointer)
    {
        Pointers.RaycastAll(pointer.Position, hits);
        onTap?.Invoke(hits.Select(static hit => hit.Object.GetAbove<GrowthTreeNode>()).FirstOrDefault(static node => node != null));
    }

    void Show(Vector2 place, float scale)
    {
        scrollRect.StopMovement();
        Tweens.Kill(scrollRect.Content!);
        Place(place, scale);
    }

    void Place(Vector2 place, float scale)
    {
        var content = scrollRect.Content!;
        content.LocalScale = new Vector3(scale, scale, 1);
        content.AnchoredPosition = place;
        ShowLabels(scale);
    }

    void ShowLabels(float scale)
    {
        if (scale < LabelHideScale) areLabelsShown = false;
        else if (scale > LabelShowScale) areLabelsShown = true;
        foreach (var node in nodes) node.ShowLabel(areLabelsShown);
    }

    void Clear()
    {
        nodes.Clear();
        foreach (var (node, petal, path) in pool) node.Object.Active = petal.Object.Active = path.Object.Active = false;
    }

    (GrowthTreeNode Node, Image Petal, Image Path) Obtain(int index)
    {
        if (index == pool.Count) pool.Add((SceneObject.Instantiate(nodeTemplate, nodeRoot.Object), SceneObject.Instantiate(petalTemplate, petalRoot.Object), SceneObject.Instantiate(pathTemplate, pathRoot.Object)));
        var (node, petal, path) = pool[index];
        node.Object.Active = petal.Object.Active = path.Object.Active = true;
        return pool[index];
    }
}
