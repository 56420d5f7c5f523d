namespace Engine;

/// <summary>Which part of a pose a punch or a shake upsets.</summary>
internal enum PosePart { Position, Scale, Rotation }

/// <summary>Swings a part of the local pose through offsets and back to what it found. Eases play no part in it.</summary>
internal sealed class WobbleTween(Transform target, PosePart part, Vector3[] swings, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private readonly PosePart _part = part;
    private Vector3 _position;
    private Vector3 _scale;
    private Quaternion _rotation;

    /// <summary>Out by the whole punch, then to and fro ever less; the swings back reach as far as the elasticity says.</summary>
    public static Vector3[] Punch(Vector3 punch, float seconds, int vibrato, float elasticity)
    {
        var swings = new Vector3[SwingsIn(seconds, vibrato)];
        for (int i = 0; i < swings.Length; i++)
            swings[i] = punch * Fading(i, swings.Length) * (i % 2 == 0 ? 1f : -Maths.Clamp01(elasticity));
        return swings;
    }

    /// <summary>Each swing goes opposite the one before, give or take the randomness in degrees.</summary>
    public static Vector3[] Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var swings = new Vector3[SwingsIn(seconds, vibrato)];
        float heading = 45f + 90f * Chance.Range(0, 4); // a diagonal, so that either axis shakes even without randomness
        for (int i = 0; i < swings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
            Vector2 flat = new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
            float stray = Chance.Range(-randomness, randomness);
            float depth = (i % 2 == 0 ? 1f : -1f) * MathF.Cos(float.DegreesToRadians(stray / 2f));
            swings[i] = strength * new Vector3(flat, depth) * (fadesOut ? Fading(i, swings.Length) : 1f);
            heading += 180f + stray;
        }
        return swings;
    }

    // Begun in the middle of another, it ends where that one does: else the part would stay bent.
    private protected override void ReadStart() => (_position, _scale, _rotation) =
        Tweens.Find<WobbleTween>(Upsets) is { } other
            ? (other._position, other._scale, other._rotation)
            : (_target.LocalPosition, _target.LocalScale, _target.LocalRotation);

    private protected override void Write(float fraction)
    {
        Vector3 offset = OffsetAt(fraction);
        switch (_part)
        {
            case PosePart.Position: _target.LocalPosition = _position + offset; break;
            case PosePart.Scale: _target.LocalScale = _scale + offset; break;
            case PosePart.Rotation: _target.LocalRotation = _rotation * Rotations.FromEuler(offset); break;
        }
    }

    private bool Upsets(WobbleTween other) =>
        other != this && other._target == _target && other._part == _part && other is { IsPlaying: true, Elapsed: > 0 };

    // The vibrato counts strokes a second, and the last stroke is the way home.
    private static int SwingsIn(float seconds, int vibrato) => Math.Max((int)MathF.Round(seconds * vibrato) - 1, 1);

    private static float Fading(int swing, int swings) => 1f - (float)swing / swings;

    private Vector3 OffsetAt(float fraction)
    {
        float strokes = fraction * (swings.Length + 1);
        int stroke = (int)strokes;
        Ease ease = stroke == 0 ? Ease.OutSine : Ease.InOutSine; // it is knocked, not lifted, out of its rest
        return Vector3.Lerp(Swing(stroke - 1), Swing(stroke), ease.Evaluate(strokes - stroke));
    }

    private Vector3 Swing(int index) => index >= 0 && index < swings.Length ? swings[index] : Vector3.Zero;
}
