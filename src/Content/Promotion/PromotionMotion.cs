namespace Content;

/// <summary>
/// Animations of the views that promote other games, and small parts that several views have. The components of the views play an animation
/// by setting a parameter of its <see cref="Animator"/>. In the animations, each pair is a time in seconds and a value: a size, an angle in
/// degrees, or an opacity.
/// </summary>
internal static class PromotionMotion
{
    /// <summary>The name of a frame, by which an animation finds it.</summary>
    public const string FRAME = "Frame";

    // Parameters that the components set.
    private const string VISIBLE = "IsVisible";
    private const string LOADING = "IsLoading";
    private const string OFFSET = "Offset"; // lets neighbours rock out of step

    /// <summary>Lets a view pop up when it becomes visible. It then rocks a little until it is hidden.</summary>
    /// <param name="part">The path of the moving part. By default, the whole view moves.</param>
    public static Animator AddPopUpAnimator(this Widget view, string part = AnimationClip.ITSELF)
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
        return view.AddAnimator(controller);
    }

    /// <summary>Lets a picture fade in when it becomes visible, and out again.</summary>
    public static Animator AddFadeAnimator(this Widget picture) => picture.AddFadeAnimator(AnimationClip.ITSELF);

    /// <summary>Lets pictures fade in when their view becomes visible, and out again.</summary>
    /// <param name="pictures">The paths of the pictures below the view.</param>
    public static Animator AddFadeAnimator(this Widget view, params string[] pictures)
    {
        AnimationClip hidden = new("Hidden");
        AnimationClip shown = new("Shown");
        foreach (string picture in pictures)
        {
            hidden.Alpha(picture, (0, 0f));
            shown.Alpha(picture, (0, 1f));
        }
        var controller = new AnimatorController();
        AnimatorState hiddenState = controller.AddState(hidden);
        AnimatorState shownState = controller.AddState(shown);
        hiddenState.LeadsTo(shownState).When(VISIBLE).Blending(0.25f);
        shownState.LeadsTo(hiddenState).When(VISIBLE, isSet: false).Blending(0.4f);
        return view.AddAnimator(controller);
    }

    /// <summary>Adds an animation that shows a part only while its view is loading. <see cref="AnimateWork"/> plays it.</summary>
    public static Animator AddLoadingAnimator(this Widget part)
    {
        AnimatorController controller = new();
        AnimatorState away = controller.AddState(new AnimationClip("Away").Scale(AnimationClip.ITSELF, (0, 0)));
        AnimatorState there = controller.AddState(new AnimationClip("There").Scale(AnimationClip.ITSELF, (0, 0), (0.3f, 1, Ease.OutBack)));
        away.LeadsTo(there).When(LOADING);
        there.LeadsTo(away).When(LOADING, isSet: false).Blending(0.2f);
        return part.AddAnimator(controller);
    }

    /// <summary>Lets a view swell or shake every few seconds, to draw attention to it.</summary>
    public static void AddFidgetAnimator(this Widget view)
    {
        AnimatorController controller = new();
        AnimatorState resting = controller.AddState(new AnimationClip("Resting")
            .Scale(AnimationClip.ITSELF, (0, 1))
            .Angle(AnimationClip.ITSELF, (0, 0)));
        AnimationClip swell = new AnimationClip("Swell")
            .Scale(AnimationClip.ITSELF, (0, 1), (0.12f, 0.9f), (0.3f, 1.14f), (0.7f, 1, Ease.OutBounce));
        AnimationClip shake = new AnimationClip("Shake")
            .Angle(AnimationClip.ITSELF, (0, 0), (0.1f, 9), (0.25f, -9), (0.4f, 7), (0.55f, -5), (0.7f, 0));
        controller.AddTriggeredState(swell).LeadsTo(resting).AtEnd();
        controller.AddTriggeredState(shake).LeadsTo(resting).AtEnd();
        view.AddAnimator(controller);

        AnimationController player = view.Add<AnimationController>();
        player.idleAnimations = [swell.Name, shake.Name];

        // Each view has its own interval, of 3 to 5 seconds.
        player.animationInterval = 4;
        player.useSoftIntervalRandomiser = true;
        player.randomIntervalValue = 1;
    }

    /// <summary>Adds dots that run in a circle, as a sign that something is loading.</summary>
    public static Widget AddLoadingDots(this Widget view) =>
        view.Put(Pictures.Promo.BadgeLoading1).Named("Loading").Turning(secondsPerTurn: 1.4f);

    /// <summary>Adds a frame around a picture. Its name is <see cref="FRAME"/>.</summary>
    /// <param name="frame">It is stretched, so it should have been drawn for a picture of about this size.</param>
    public static Widget AddFrame(this Widget picture, Picture frame)
    {
        const float OVERHANG = 11; // pixels by which the frame is larger than the picture on each side
        Widget put = picture.Put(frame).Named(FRAME);
        put.Rect.Stretch(-OVERHANG);
        return put;
    }

    private static Animator AddAnimator(this Widget view, AnimatorController controller)
    {
        Animator animator = view.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }
}
