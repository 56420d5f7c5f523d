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

    /// <summary>It drifts by so many pixels and back again, time after time: for scenery, like all that is animated so.</summary>
    /// <param name="seconds">There and back.</param>
    public static void Drifts(this Piece piece, float x, float y, float seconds)
    {
        Vector2 here = piece.Transform.LocalXY;
        Vector2 there = here + Board.Offset(x, y);
        piece.GameObject.Animate(
            new AnimationClip("Drifting") { Loops = true }.Position("", (0, here), (seconds / 2, there), (seconds, here)));
    }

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
