namespace Content;

/// <summary>How the views of the promotion come and go, by the flag that their code sets.</summary>
internal static class PromotionMotion
{
    private const string VISIBLE = "IsVisible";
    private const string OFFSET = "Offset";

    /// <summary>Pops up, then rocks a little, each in its own time.</summary>
    public static Animator PopsUp(this Widget view, string part = "")
    {
        AnimatorController controller = new();
        AnimatorState hidden = controller.AddState(new AnimationClip("Hidden").Scale(part, (0, 0)));
        AnimatorState coming = controller.AddState(new AnimationClip("Coming").Scale(part, (0, 0), (0.35f, 1, Ease.OutBack)));
        AnimatorState there = controller.AddState(new AnimationClip("There") { Loops = true }
            .Scale(part, (0, 1)).Angle(part, (0, 0), (0.6f, 2), (1.8f, -2), (2.4f, 0))).OffsetBy(OFFSET);
        hidden.LeadsTo(coming).When(VISIBLE);
        coming.LeadsTo(there);
        coming.LeadsTo(hidden).When(VISIBLE, isSet: false);
        there.LeadsTo(hidden).When(VISIBLE, isSet: false).Blending(0.2f);
        return view.Run(controller);
    }

    /// <summary>Fades in over the picture before it, and out again.</summary>
    public static Animator FadesIn(this Widget view, params string[] pictures)
    {
        AnimationClip hidden = new("Hidden");
        AnimationClip shown = new("Shown");
        foreach (string picture in pictures)
        {
            hidden.Alpha(picture, (0, 0f));
            shown.Alpha(picture, (0, 1f));
        }
        var controller = new AnimatorController();
        AnimatorState out_ = controller.AddState(hidden);
        AnimatorState in_ = controller.AddState(shown);
        out_.LeadsTo(in_).When(VISIBLE).Blending(0.25f);
        in_.LeadsTo(out_).When(VISIBLE, isSet: false).Blending(0.4f);
        return view.Run(controller);
    }

    /// <summary>Is there for as long as an <see cref="AnimateWork"/> has it.</summary>
    public static Animator ComesWhileLoading(this Widget view)
    {
        const string LOADING = "IsLoading";
        AnimatorController controller = new();
        AnimatorState away = controller.AddState(new AnimationClip("Away").Scale("", (0, 0)));
        AnimatorState there = controller.AddState(new AnimationClip("There").Scale("", (0, 0), (0.3f, 1, Ease.OutBack)));
        away.LeadsTo(there).When(LOADING);
        there.LeadsTo(away).When(LOADING, isSet: false).Blending(0.2f);
        return view.Run(controller);
    }

    /// <summary>Swells or shakes now and then, as if something wanted to get out.</summary>
    public static void Fidgets(this Widget view)
    {
        AnimatorController controller = new();
        AnimatorState resting = controller.AddState(new AnimationClip("Resting").Scale("", (0, 1)).Angle("", (0, 0)));
        AnimationClip swell = new AnimationClip("Swell").Scale("", (0, 1), (0.12f, 0.9f), (0.3f, 1.14f), (0.7f, 1, Ease.OutBounce));
        AnimationClip shake = new AnimationClip("Shake").Angle("", (0, 0), (0.1f, 9), (0.25f, -9), (0.4f, 7), (0.55f, -5), (0.7f, 0));
        foreach (AnimationClip clip in new AnimationClip[] { swell, shake }) controller.AddTriggeredState(clip).LeadsTo(resting).AtEnd();
        view.Run(controller);

        AnimationController chance = view.Add<AnimationController>();
        chance.idleAnimations = [swell.Name, shake.Name];
        chance.animationInterval = 4;
        chance.useSoftIntervalRandomiser = true;
        chance.randomIntervalValue = 1;
    }

    /// <summary>Dots that run in a circle while something loads.</summary>
    public static Widget AddLoadingDots(this Widget view) =>
        view.Put(Pictures.Promo.BadgeLoading1).Named("Loading").Turning(secondsPerTurn: 1.4f);

    /// <summary>Lays a frame over a picture of that size, as the frame was drawn for it.</summary>
    public static Widget Framed(this Widget picture, Picture frame)
    {
        const float OVERHANG = 11; // the frame's edge lies outside the picture
        Widget put = picture.Put(frame).Named("Frame");
        put.Rect.Stretch(-OVERHANG);
        return put;
    }

    private static Animator Run(this Widget view, AnimatorController controller)
    {
        Animator animator = view.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }
}
