using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where a skill can be aimed, and what it covers there: the target walks from cell to cell.</summary>
public sealed class SkillCardDetailRangeArea : Component, IUiComponent
{
    const int POINT_X_OF_CENTER = 4;
    const int POINT_Y_OF_CENTER = 2;
    const int POINT_X_OF_SIZE = 9;
    const int POINT_Y_OF_SIZE = 5;

    /// <summary>Seconds on each cell.</summary>
    [Layout] float _moveInterval = 1;

    [Layout] Image _cellPrefab = null!;
    [Layout] GridLayout _gridLayout = null!;
    [Layout] Image _targetIcon = null!;
    [Layout] Sprite _cellImageDefault = null!;
    [Layout] Sprite _cellImageReach = null!;
    [Layout] Sprite _cellImageBlast = null!;

    /// <summary>Row by row.</summary>
    readonly List<Image> _cells = [];

    readonly List<Point> _reachPoints = [];
    SkillData? _skill;
    float _tick;
    int _index;

    public void Initialize(SkillData skill)
    {
        (_skill, _tick, _index) = (skill, 0, 0);
        _targetIcon.Object.Active = false;
        _reachPoints.Clear();
        for (var y = 0; y < POINT_Y_OF_SIZE; y++)
            for (var x = 0; x < POINT_X_OF_SIZE; x++)
            {
                if (_cells.Count <= y * POINT_X_OF_SIZE + x)
                {
                    var cell = SceneObject.Instantiate(_cellPrefab, _gridLayout.Object);
                    cell.Object.Name = $"cell({x},{y})";
                    _cells.Add(cell);
                }
                if (CanReach(x, y)) _reachPoints.Add(new Point(x, y));
            }
        _targetIcon.Object.MoveToFront();
        Layout.Now(_gridLayout.Rect);
        ShowBlast();
    }

    protected override void OnUpdate()
    {
        if (_skill == null) return;
        _tick += Time.UnscaledDelta;
        if (_tick <= _moveInterval) return;
        _tick = 0;
        _index++;
        ShowBlast();
    }

    void ShowBlast()
    {
        if (_index >= _reachPoints.Count) _index = 0;
        Point? target = _reachPoints.Count > 0 ? _reachPoints[_index] : null;
        for (var i = 0; i < _cells.Count; i++)
        {
            var (x, y) = (i % POINT_X_OF_SIZE, i / POINT_X_OF_SIZE);
            var isCovered = target is { } aim && _skill!.IsInEffectRange(x, y, aim.x, aim.y, POINT_X_OF_CENTER, POINT_Y_OF_CENTER);
            _cells[i].ReplaceSprite(isCovered ? _cellImageBlast : CanReach(x, y) ? _cellImageReach : _cellImageDefault);
            if (target != new Point(x, y)) continue;
            // Not by the place in the world: a popup that only opens has no size yet.
            _targetIcon.Rect.LocalPosition = _gridLayout.Rect.LocalPosition + _cells[i].Rect.LocalPosition;
            _targetIcon.Object.Active = true;
        }
    }

    bool CanReach(int x, int y) => _skill!.IsInTargetableRange(x, y, POINT_X_OF_CENTER, POINT_Y_OF_CENTER);

    public readonly record struct Point(int x, int y);
}
