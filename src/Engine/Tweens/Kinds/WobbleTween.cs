namespace Engine;

/// <summary>What a punch or a shake changes.</summary>
internal enum PosePart { Position, Scale, Rotation }

/// <summary>
/// Swings a transform's position, scale or rotation to several offsets in turn, and then back to where it was. Each way from one offset to
/// the next is a stroke. Eases have no effect on this tween.
/// </summary>
/// <param name="swings">The offsets, in units or degrees. <see cref="WobbleSwings"/> makes them.</param>
internal sealed class WobbleTween(Transform target, PosePart part, Vector3[] swings, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private readonly PosePart _part = part;

    // The local pose at rest, to which the offsets are added.
    private Vector3 _restPosition;
    private Vector3 _restScale;
    private Quaternion _restRotation;

    private protected override void ReadStart()
    {
        // While another wobble bends the same part, the present pose is not the pose at rest. Returning to it would leave the thing bent.
        // Once the other one is complete, the thing is at rest again.
        if (Tweens.Find<WobbleTween>(BendsSamePart) is { } other)
        {
            _restPosition = other._restPosition;
            _restScale = other._restScale;
            _restRotation = other._restRotation;
        }
        else
        {
            _restPosition = _target.LocalPosition;
            _restScale = _target.LocalScale;
            _restRotation = _target.LocalRotation;
        }
    }

    private protected override void Write(float fraction)
    {
        Vector3 offset = OffsetAt(fraction);
        switch (_part)
        {
            case PosePart.Position: _target.LocalPosition = _restPosition + offset; break;
            case PosePart.Scale: _target.LocalScale = _restScale + offset; break;
            case PosePart.Rotation: _target.LocalRotation = _restRotation * Rotations.FromEuler(offset); break;
        }
    }

    private bool BendsSamePart(WobbleTween other)
    {
        bool hasBegun = other is { IsPlaying: true, Elapsed: > 0 };
        return hasBegun && other != this && other._target == _target && other._part == _part;
    }

    private Vector3 OffsetAt(float fraction)
    {
        float strokesDone = fraction * (swings.Length + 1);
        int stroke = (int)strokesDone;
        Ease ease = stroke == 0 ? Ease.OutSine : Ease.InOutSine; // the first stroke is a blow, and so begins at full speed
        return Vector3.Lerp(SwingAt(stroke - 1), SwingAt(stroke), ease.Evaluate(strokesDone - stroke));
    }

    /// <summary>Returns an offset, or zero (the rest) before the first and after the last.</summary>
    private Vector3 SwingAt(int index) => index >= 0 && index < swings.Length ? swings[index] : Vector3.Zero;
}
