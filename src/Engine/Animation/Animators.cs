namespace Engine;

/// <summary>Steps all enabled animators, once a frame, before the tweens.</summary>
internal static class Animators
{
    public static RunningComponents<Animator> Active { get; } = new();

    public static void Step() => Active.ForEach(static animator => animator.Step());
}
