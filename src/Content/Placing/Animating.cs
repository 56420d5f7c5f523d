namespace Content;

public static class Animating
{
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

        var animator = target.AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }
}
