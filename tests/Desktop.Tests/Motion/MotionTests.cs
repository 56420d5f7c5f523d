using Content;

namespace Desktop.Tests;

/// <summary>Tests what moves by itself: tweens, animations and particles.</summary>
public class MotionTests
{
    private const string NIGHT = "#204060";
    private const string RAIN = "#00ffff";

    /// <summary>From left to right: a square whose colour changes, a rattling kettle that steams, and rain.</summary>
    [GalleryScene]
    private static void TintSteamAndRain()
    {
        // Positions are units from the middle of the window.
        Stage.AddCamera(Color.Hex(0x204060));
        AddFadingSquare();
        AddKettle(new Vector2(-0.7f, -2.5f));
        AddSteam(new Vector2(0, -1.7f));
        AddRain(new Vector2(2.8f, 3));
    }

    [WindowFact]
    public void A_tint_fades_while_steam_rises_and_rain_falls()
    {
        using var window = TestWindow.OpenScene(TintSteamAndRain);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(120, 300, "#1020b0"); // the square at the end: half blue, half night

            // The steam is thick above the spout, thin further up, and nowhere else.
            Assert.True(screen[400, 380].Red > 150, "There is no thick steam above the spout.");
            Assert.InRange(screen[400, 200].Red, 40, 140);
            screen.AssertShows(400, 20, NIGHT);
            screen.AssertShows(440, 540, NIGHT);

            Assert.True(screen.Count(RAIN, new IntRect(580, 500, 200, 100), tolerance: 60) > 20, "The rain doesn't reach the ground.");
        });
    }

    private static T Place<T>(string name, Vector2 position) where T : Component =>
        new GameObject(name) { Transform = { PositionXY = position } }.AddComponent<T>();

    /// <summary>Adds a red square that turns blue in a second, and then half transparent.</summary>
    private static void AddFadingSquare()
    {
        SpriteRenderer square = Stage.Put(Stage.Square(), 120, 300, Color.Red);
        square.TweenColor(Color.Blue, 1).Then(square.TweenAlpha(0.5f, 1));
    }

    private static void AddKettle(Vector2 position)
    {
        SpriteRenderer kettle = Place<SpriteRenderer>("Kettle", position);
        kettle.Sprite = Pictures.FairyHouse.SnailTeapot;

        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Rattle") { Loops = true }.Angle(AnimationClip.ITSELF, (0, -2), (0.15f, 2), (0.3f, -2)));
        kettle.GameObject.AddComponent<Animator>().Controller = controller;
    }

    private static void AddSteam(Vector2 position)
    {
        ParticleSystem steam = Place<ParticleSystem>("Steam", position);
        steam.Main.StartLifetime = (1.8f, 2.4f);
        steam.Main.StartSpeed = (1.2f, 1.6f);
        steam.Main.StartSize = (0.9f, 1.3f);
        steam.Shape.Type = ParticleShapeType.Cone;
        steam.Shape.Radius = 0.03f;
        steam.Shape.Angle = 10;
        steam.Emission.RateOverTime = 20f;
        steam.SizeOverLife = AnimationCurve.Through((0, 0.15f), (0.4f, 0.7f), (1, 1.2f));
        steam.ColorOverLife = Gradient.Fading((0, 0), (0.1f, 0.5f), (1, 0));
    }

    private static void AddRain(Vector2 position)
    {
        ParticleSystem rain = Place<ParticleSystem>("Rain", position);
        rain.Main.StartLifetime = 1.2f;
        rain.Main.StartSize = 0.08f;
        rain.Main.StartColor = Color.Cyan;
        rain.Shape.Type = ParticleShapeType.Edge;
        rain.Shape.Rotation = 180;
        rain.Emission.RateOverTime = 40f;
        rain.Renderer.RenderMode = ParticleRenderMode.Stretched;
        rain.Renderer.VelocityScale = 0.04f;
    }
}
