namespace Content;

/// <summary>Gives objects animations that are made of keyframes.</summary>
public static class Animating
{
    /// <summary>
    /// Makes an asset of one clip, for a static readonly field. Saved objects can play only such assets, as saves refer to them by name.
    /// </summary>
    public static Asset<AnimatorController> Define(string name, Func<AnimationClip> clip) => new($"Animations/{name}", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(clip());
        return controller;
    });

    /// <summary>Makes a part of the scenery drift away by this many pixels and back, again and again.</summary>
    /// <param name="seconds">Duration of the way there and back.</param>
    public static void Drifts(this Piece piece, float x, float y, float seconds)
    {
        Vector2 home = piece.Transform.LocalXY;
        Vector2 away = home + Board.Offset(x, y);
        piece.GameObject.Animate(
            new AnimationClip("Drifting") { Loops = true }.Position(AnimationClip.ITSELF, (0, home), (seconds / 2, away), (seconds, home)));
    }

    /// <summary>
    /// Lets an object play a clip whenever it is switched on. This is only for objects that are never saved: a save could not refer to a
    /// clip that is no asset.
    /// </summary>
    /// <param name="others">Clips that are played by their names. After each, the first clip goes on.</param>
    public static Animator Animate(this GameObject target, AnimationClip atRest, params ReadOnlySpan<AnimationClip> others)
    {
        const float BLEND_SECONDS = 0.2f;

        var controller = new AnimatorController();
        AnimatorState rest = controller.AddState(atRest);
        foreach (AnimationClip clip in others) controller.AddState(clip).LeadsTo(rest).AtEnd().Blending(BLEND_SECONDS);

        Animator animator = target.AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }
}
