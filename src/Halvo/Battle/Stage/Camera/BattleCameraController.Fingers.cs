using System;
using System.Numerics;

namespace Halvo;

public sealed partial class BattleCameraController
{
    const float DragAccel = 0.15f;

    /// <summary>Powers of ten in a second.</summary>
    const float DragDamping = 2;

    /// <summary>One finger pulls the board along, two bring it nearer or farther.</summary>
    void UpdateUserControl(float deltaTime)
    {
        var position = _goalState.position;
        var (first, second) = (_collider.pointers[0], _collider.pointers[1]);
        if (first.used && second.used)
        {
            var (before, now) = (Vector2.Distance(first.prevPosition, second.prevPosition), Vector2.Distance(first.position, second.position));
            if (before != 0 && now != 0)
            {
                position += _unitForwardVector * (position.Y / _unitForwardVector.Y * (before / now - 1));
                _chosenHeight = position.Y;
            }
        }
        else if (first.used || second.used)
        {
            // Counted in the battle's own frames, so that the board follows a finger alike however fast it is drawn.
            var finger = first.used ? first : second;
            _dragVelocity = (finger.position - finger.prevPosition) * (Const.spf * DragAccel * _goalState.position.Y * TangentOf(_goalState));
        }
        _dragVelocity *= MathF.Exp(-DragDamping * Ln10 * deltaTime);
        SetGoal(new Vector3(position.X - _dragVelocity.X, position.Y, position.Z + _dragVelocity.Y));
    }

    static float TangentOf(State state) => MathF.Tan(state.fieldOfViewY / 2 * MathF.PI / 180);
}
