namespace Engine;

/// <summary>All enabled animators. Each frame moves them on, before the tweens.</summary>
internal static class Animators
{
    public static RunningComponents<Animator> Active { get; } = new();

    public static void Step() => Active.ForEach(static animator => animator.Step());
}
