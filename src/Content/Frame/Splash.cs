using static Content.Pictures.Splash;
using static Engine.TweenAnimationKind;

namespace Content;

/// <summary>The sun rises behind the hills and wakes, and the clouds make room for the title. All stands as it begins.</summary>
internal static class Splash
{
    private const float WAKES_AT = 0.9f; // seconds
    private const float FADES_AT = 2.45f; // seconds
    private const float ENDS_AT = 2.75f; // seconds
    private const int RAYS = 14;

    public static SplashAnimation Build()
    {
        Widget root = Widget.Overlay("Splash", CanvasOrder.SPLASH).FilledByBackdrop();
        root.Cover("Dawn", Engine.Color.Hex(0xa9d6f4));
        root.Put(Sky);
        AddSun(root);
        AddClouds(root);
        root.Put(Hills);
        root.Put(Meadow);
        AddTitle(root.Part("Title", 0, 170).From(0.5f, 1)); // a very wide window cuts the sky off

        // At the end the main scene, which is there by then, shimmers through until nothing else is left.
        Widget through = root.Part("Main scene").Stretched();
        RawImage image = through.Add<RawImage>();
        TweenAnimation last = through.FadeIn(FADES_AT, ENDS_AT - FADES_AT);

        AudioSource tune = root.Add<AudioSource>();
        tune.Clip = Sounds.Music.Splash;
        tune.PlayOnStart = false;
        tune.SpatialBlend = 0;
        last.HasPlayEvent = true;
        last.PlayEvent!.AddListener(tune.Play);

        SplashAnimation splash = root.Add<SplashAnimation>();
        splash.SetParts(last, image);
        return splash;
    }

    private static void AddSun(Widget root)
    {
        Widget rays = root.Part("Rays", 0, 40);
        for (var i = 0; i < RAYS; i++)
        {
            Widget ray = rays.Put(Pictures.Splash.Ray);
            ray.Rect.LocalAngle = 360f * i / RAYS;
            ray.FadeIn(WAKES_AT - 0.1f, 0.5f);
        }
        rays.Tween(LocalRotate, new Vector3(0, 0, -22), 0, ENDS_AT, Ease.Linear);

        Widget sun = root.Part("Sun", 0, 220);
        sun.MoveTo(0, 30, 0.1f, 1.1f, Ease.InOutSine);
        sun.Tween(PunchScale, new Vector3(0.16f, 0.16f, 0), WAKES_AT, 0.7f).OptionalInteger = 5;
        sun.Put(SunAsleep);
        sun.Put(SunAwake).FadeIn(WAKES_AT, 0.1f);
    }

    private static void AddClouds(Widget root)
    {
        root.Put(Cloud1, -150, -230).MoveTo(-500, -250, 0.2f, 1.6f);
        root.Put(Cloud2, 170, -250).MoveTo(500, -270, 0.2f, 1.6f);
        root.Put(Cloud3, -330, -80).MoveTo(-560, -90, 0.2f, 2.2f);
        root.Put(Cloud1, 340, -60).Scaled(0.8f).MoveTo(560, -70, 0.2f, 2.2f);
        AddBird(root.Part("Bird", -1000, 40), -330, -20);
        AddBird(root.Part("Little bird", -1040, -20).Scaled(0.8f), -250, -66);
    }

    private static void AddBird(Widget bird, float toX, float toY)
    {
        bird.MoveTo(toX, toY, 0.3f, ENDS_AT - 0.3f, Ease.OutSine);
        TweenAnimation flap = bird.Put(Bird1).Tween(Scale, new Vector3(1.15f, 0.45f, 1), 0, 0.16f, Ease.InOutSine);
        flap.Loops = Engine.Tween.ENDLESS;
        flap.LoopKind = LoopKind.BackAndForth;
    }

    private static void AddTitle(Widget title)
    {
        // It is smaller in a window that is too narrow for it.
        float inView = Board.HEIGHT * Screen.Width / Screen.Height;
        Widget cloud = title.Put(Pictures.Splash.Title);
        title.Scaled(MathF.Min(inView / cloud.Rect.SizeDelta.X, 1));

        cloud.PopUp(WAKES_AT);
        Widget artwork = cloud.Part("Letters", 0, 22).Scaled(1.15f);
        foreach ((int index, (Picture letter, float x)) in Title.Letters.Index())
            artwork.Put(letter, x).PopUp(WAKES_AT + 0.2f + 0.06f * index);

        Widget text = cloud.Part("Text", 0, -10);
        text.Add<Canvas>();
        Title.Localize(text, artwork.GameObject);
    }

    private static void PopUp(this Widget part, float at) => part.Scaled(0).Tween(Scale, Vector3.One, at, 0.4f, Ease.OutBack);

    private static void MoveTo(this Widget part, float x, float y, float at, float seconds, Ease ease = Ease.OutQuad) =>
        part.Tween(Move, new Vector3(x, -y, 0), at, seconds, ease);

    private static TweenAnimation FadeIn(this Widget part, float at, float seconds)
    {
        part.GameObject.GetRequiredComponent<Graphic>().Color = Engine.Color.White with { A = 0 };
        TweenAnimation fade = part.Tween(Fade, default, at, seconds, Ease.InOutSine);
        fade.EndNumber = 1;
        return fade;
    }

    private static TweenAnimation Tween(
        this Widget part, TweenAnimationKind kind, Vector3 end, float at, float seconds, Ease ease = Ease.OutQuad)
    {
        TweenAnimation tween = part.Add<TweenAnimation>();
        tween.AnimationKind = kind;
        tween.EndVector3 = end;
        tween.Delay = at;
        tween.Duration = seconds;
        tween.Ease = ease;
        return tween;
    }
}
