namespace Content;

/// <summary>
/// The movements of the things in the main menu (<see cref="MenuToys"/>). Each thing has a clip that it repeats, and another one with which
/// it answers a touch. In the keys of a clip, times are in seconds, distances in units and angles in degrees.
/// </summary>
internal static class MenuClips
{
    private const string TOUCHED = "Touched"; // the name of the clip that answers a touch

    /// <summary>Repeats one clip all the time, and plays another one when a finger touches the thing.</summary>
    public static void Plays(this Clickable clickable, AnimationClip idle, AnimationClip whenTouched)
    {
        Animator animator = clickable.GameObject.Animate(idle, whenTouched);
        clickable.pointerDown.WireCall(() => animator.Play(TOUCHED));
    }

    /// <summary>Makes an empty clip that is repeated all the time.</summary>
    public static AnimationClip Idle() => new("Idle") { Loops = true };

    /// <summary>Makes an empty clip that answers a touch.</summary>
    public static AnimationClip WhenTouched() => new(TOUCHED);

    /// <summary>Makes the clip of a part that jumps when touched. It is squashed before the jump and after it.</summary>
    /// <param name="height">The height of the jump, in units.</param>
    public static AnimationClip Hop(string part, float height) => WhenTouched()
        .Y(part, (0, 0), (0.08f, 0), (0.3f, height, Ease.OutQuad), (0.52f, 0, Ease.InQuad))
        .Scale(part, (0, Vector2.One), (0.08f, new Vector2(1.1f, 0.88f)), (0.22f, new Vector2(0.95f, 1.07f)),
            (0.5f, Vector2.One), (0.58f, new Vector2(1.08f, 0.92f)), (0.8f, Vector2.One));

    /// <summary>Returns the keys of something that swings from one end to the other and back. It starts at the lower value.</summary>
    /// <param name="reach">How far it swings to either side of 0: degrees, or units.</param>
    /// <param name="times">How often it swings to and fro.</param>
    /// <param name="seconds">How long all this takes.</param>
    public static Key<float>[] Swing(float reach, int times, float seconds)
    {
        int strokes = 2 * times;
        var keys = new Key<float>[strokes + 1];
        for (int i = 0; i < keys.Length; i++) keys[i] = new Key<float>(seconds * i / strokes, i % 2 == 0 ? -reach : reach);
        return keys;
    }

    /// <summary>Returns the keys of a whole turn. It ends at 0 degrees, where the next clip starts, so that nothing turns back.</summary>
    public static Key<float>[] FullTurn(float degrees, float seconds, Ease ease = Ease.OutCubic) =>
        [(0, -degrees), (seconds, 0, ease)];
}
