using static Content.Pictures.Splash;
using Kind = Engine.TweenAnimationKind;

namespace Content;

/// <summary>
/// The animation that plays while the game starts. The sun rises behind the hills and opens its eyes, the clouds move aside, and the title
/// pops up. Then the main menu shines through until nothing else is left.
/// </summary>
/// <remarks>
/// Everything is placed as it is at the beginning, and has tweens that lead to the end. Positions are in pixels to the right and down from
/// the middle of the screen, and times are in seconds from the start of the animation.
/// </remarks>
internal static class Splash
{
    private const float SUN_WAKES_TIME = 0.9f;
    private const float MENU_APPEARS_TIME = 2.45f;
    private const float END_TIME = 2.75f;

    public static SplashAnimation Build()
    {
        Widget root = Widget.Overlay("Splash", CanvasOrder.SPLASH).FilledByBackdrop();
        root.AddCover("Dawn", Color.Hex(0xa9d6f4));
        root.Put(Sky);
        AddSun(root);
        AddClouds(root);
        root.Put(Hills);
        root.Put(Meadow);

        // The title's position counts from the top of the screen, because a very wide window cuts off the upper part of the sky.
        AddTitle(root.AddPart("Title", 0, 170).AnchoredAt(0.5f, 1));

        // The main scene is loaded by the end of the splash. It is drawn into this image, which covers all the others.
        Widget mainScene = root.AddPart("Main scene").Stretched();
        RawImage image = mainScene.Add<RawImage>();
        TweenAnimation lastTween = mainScene.FadeIn(MENU_APPEARS_TIME, END_TIME - MENU_APPEARS_TIME);
        AddTune(root, lastTween);

        SplashAnimation splash = root.Add<SplashAnimation>();
        splash.SetParts(lastTween, image);
        return splash;
    }

    /// <summary>Adds the music, which begins with the splash.</summary>
    /// <param name="anyTween">
    /// A tween whose PlayEvent starts the music. That event comes at the start of the splash, even if the tween has a delay.
    /// </param>
    private static void AddTune(Widget root, TweenAnimation anyTween)
    {
        AudioSource tune = root.Add<AudioSource>();
        tune.Clip = Sounds.Music.Splash;
        tune.PlayOnStart = false;
        tune.SpatialBlend = 0; // equally loud everywhere
        anyTween.HasPlayEvent = true;
        anyTween.PlayEvent!.AddListener(tune.Play);
    }

    private static void AddSun(Widget root)
    {
        const int RAYS = 14;
        const int STROKES_PER_SECOND = 5;

        Widget rays = root.AddPart("Rays", 0, 40);
        for (var i = 0; i < RAYS; i++)
        {
            Widget ray = rays.Put(Pictures.Splash.Ray);
            ray.Rect.LocalAngle = 360f * i / RAYS;
            ray.FadeIn(SUN_WAKES_TIME - 0.1f, seconds: 0.5f);
        }
        rays.AddTween(Kind.LocalRotate, new Vector3(0, 0, -22), startTime: 0, END_TIME, Ease.Linear);

        Widget sun = root.AddPart("Sun", 0, 220);
        sun.MoveTo(0, 30, startTime: 0.1f, seconds: 1.1f, Ease.InOutSine);
        TweenAnimation wakingJolt = sun.AddTween(Kind.PunchScale, new Vector3(0.16f, 0.16f, 0), SUN_WAKES_TIME, seconds: 0.7f);
        wakingJolt.OptionalInteger = STROKES_PER_SECOND;
        sun.Put(SunAsleep);
        sun.Put(SunAwake).FadeIn(SUN_WAKES_TIME, seconds: 0.1f);
    }

    private static void AddClouds(Widget root)
    {
        root.Put(Cloud1, -150, -230).MoveTo(-500, -250, startTime: 0.2f, seconds: 1.6f);
        root.Put(Cloud2, 170, -250).MoveTo(500, -270, startTime: 0.2f, seconds: 1.6f);
        root.Put(Cloud3, -330, -80).MoveTo(-560, -90, startTime: 0.2f, seconds: 2.2f);
        root.Put(Cloud1, 340, -60).Scaled(0.8f).MoveTo(560, -70, startTime: 0.2f, seconds: 2.2f);
        AddBird(root.AddPart("Bird", -1000, 40), toX: -330, toY: -20);
        AddBird(root.AddPart("Little bird", -1040, -20).Scaled(0.8f), toX: -250, toY: -66);
    }

    private static void AddBird(Widget bird, float toX, float toY)
    {
        const float START_TIME = 0.3f;

        bird.MoveTo(toX, toY, START_TIME, END_TIME - START_TIME, Ease.OutSine);
        var wingsDown = new Vector3(1.15f, 0.45f, 1);
        TweenAnimation flap = bird.Put(Bird1).AddTween(Kind.Scale, wingsDown, startTime: 0, seconds: 0.16f, Ease.InOutSine);
        flap.Loops = Tween.ENDLESS;
        flap.LoopKind = LoopKind.BackAndForth;
    }

    /// <summary>Adds the title: a cloud on which the letters pop up one after another.</summary>
    private static void AddTitle(Widget title)
    {
        Widget cloud = title.Put(Pictures.Splash.Title);
        float windowWidth = Board.HEIGHT * Screen.Width / Screen.Height; // in pixels of the drawing board
        title.Scaled(MathF.Min(windowWidth / cloud.Rect.SizeDelta.X, 1)); // a narrow window shows the title smaller

        cloud.PopUp(SUN_WAKES_TIME);
        Widget artwork = cloud.AddPart("Letters", 0, 22).Scaled(1.15f);
        foreach ((int index, (Picture letter, float x)) in Title.Letters.Index())
        {
            float startTime = SUN_WAKES_TIME + 0.2f + 0.06f * index; // one after another
            artwork.Put(letter, x).PopUp(startTime);
        }

        Widget text = cloud.AddPart("Text", 0, -10);
        text.Add<Canvas>(); // of its own, because where the drawn letters are shown, the whole canvas of the text is hidden
        Title.Localize(text, artwork.GameObject);
    }

    /// <summary>Hides a part until this time, and then lets it grow to its full size.</summary>
    private static void PopUp(this Widget part, float startTime) =>
        part.Scaled(0).AddTween(Kind.Scale, Vector3.One, startTime, seconds: 0.4f, Ease.OutBack);

    /// <summary>Moves a part to another position, which counts like the one where it was put.</summary>
    private static void MoveTo(this Widget part, float x, float y, float startTime, float seconds, Ease ease = Ease.OutQuad) =>
        part.AddTween(Kind.Move, new Vector3(x, -y, 0), startTime, seconds, ease); // tweens count upwards

    /// <summary>Makes a picture invisible until this time, and then lets it appear.</summary>
    private static TweenAnimation FadeIn(this Widget part, float startTime, float seconds)
    {
        part.GameObject.GetRequiredComponent<Graphic>().Color = Color.White with { A = 0 };
        TweenAnimation fade = part.AddUnfinishedTween(Kind.Fade, startTime, seconds, Ease.InOutSine);
        fade.EndNumber = 1; // opaque
        return fade;
    }

    /// <param name="end">The value at the end: a position, a scale or an angle, as the kind says.</param>
    private static TweenAnimation AddTween(
        this Widget part, Kind kind, Vector3 end, float startTime, float seconds, Ease ease = Ease.OutQuad)
    {
        TweenAnimation tween = part.AddUnfinishedTween(kind, startTime, seconds, ease);
        tween.EndVector3 = end;
        return tween;
    }

    /// <summary>Adds a tween that still lacks its value at the end.</summary>
    private static TweenAnimation AddUnfinishedTween(this Widget part, Kind kind, float startTime, float seconds, Ease ease)
    {
        TweenAnimation tween = part.Add<TweenAnimation>();
        tween.AnimationKind = kind;
        tween.Delay = startTime;
        tween.Duration = seconds;
        tween.Ease = ease;
        return tween;
    }
}
