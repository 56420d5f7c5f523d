namespace Engine;

/// <summary>What a punch or a shake changes.</summary>
internal enum PosePart { Position, Scale, Rotation }

/// <summary>
/// Swings a transform's position, scale or rotation to several offsets in turn, and then back to where it was. Each way from one offset to
/// the next is a stroke. Eases have no effect on this tween.
/// </summary>
/// <param name="swings">The offsets, in units or degrees. <see cref="Punch"/> and <see cref="Shake"/> make them.</param>
internal sealed class WobbleTween(Transform target, PosePart part, Vector3[] swings, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private readonly PosePart _part = part;

    // The local pose at rest, to which the offsets are added.
    private Vector3 _restPosition;
    private Vector3 _restScale;
    private Quaternion _restRotation;

    /// <summary>Makes the offsets of a punch: first the whole punch, then back and forth, less far each time.</summary>
    /// <param name="vibrato">Strokes a second.</param>
    /// <param name="elasticity">How far it swings to the other side: from 0 (not at all) to 1 (as far as the punch).</param>
    public static Vector3[] Punch(Vector3 punch, float seconds, int vibrato, float elasticity)
    {
        var swings = new Vector3[CountSwings(seconds, vibrato)];
        for (int i = 0; i < swings.Length; i++)
        {
            float side = i % 2 == 0 ? 1f : -Maths.Clamp01(elasticity);
            swings[i] = punch * FadeOut(i, swings.Length) * side;
        }
        return swings;
    }

    /// <summary>Makes the offsets of a shake: each goes roughly opposite to the one before.</summary>
    /// <param name="strength">The widest swing along each axis.</param>
    /// <param name="vibrato">Strokes a second.</param>
    /// <param name="randomness">By how many degrees, at most, an offset may miss the opposite direction.</param>
    /// <param name="fadesOut">Whether the offsets become smaller towards the end.</param>
    public static Vector3[] Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var swings = new Vector3[CountSwings(seconds, vibrato)];
        float heading = 45f + 90f * Chance.Range(0, 4); // degrees: a diagonal, so that x and y both shake even without randomness
        for (int i = 0; i < swings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
            Vector2 direction = new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin)); // the larger of x and y is 1
            float miss = Chance.Range(-randomness, randomness); // degrees
            float z = (i % 2 == 0 ? 1f : -1f) * MathF.Cos(float.DegreesToRadians(miss / 2f));
            swings[i] = strength * new Vector3(direction, z) * (fadesOut ? FadeOut(i, swings.Length) : 1f);
            heading += 180f + miss;
        }
        return swings;
    }

    private protected override void ReadStart()
    {
        // While another wobble bends the same part, the present pose is not the pose at rest. Returning to it would leave the thing bent.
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

    // There is one swing less than strokes, because the last stroke leads back to the rest.
    private static int CountSwings(float seconds, int vibrato) => Math.Max((int)MathF.Round(seconds * vibrato) - 1, 1);

    /// <summary>Returns how strong a swing still is: 1 for the first, and less for each later one.</summary>
    private static float FadeOut(int swing, int swings) => 1f - (float)swing / swings;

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
