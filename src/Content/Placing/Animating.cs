namespace Content;

/// <summary>Gives objects clips of keyframes to play.</summary>
public static class Animating
{
    /// <summary>For a static readonly field: one clip, as an asset that a saved object can play.</summary>
    public static Asset<AnimatorController> Define(string name, Func<AnimationClip> clip) => new($"Animations/{name}", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(clip());
        return controller;
    });

    /// <summary>
    /// Plays a clip on the object whenever it is switched on. Others are played by name, and lead back to the first.
    /// The clips are no assets: this is for objects that are never saved.
    /// </summary>
    public static Animator Animate(this GameObject target, AnimationClip atRest, params ReadOnlySpan<AnimationClip> others)
    {
        const float BLEND_BACK = 0.2f; // seconds

        var controller = new AnimatorController();
        AnimatorState rest = controller.AddState(atRest);
        foreach (AnimationClip clip in others) controller.AddState(clip).LeadsTo(rest).AtEnd().Blending(BLEND_BACK);

        Animator animator = target.AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }
}
