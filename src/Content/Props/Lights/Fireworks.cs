using static Content.Pictures.Playground;

namespace Content.Lights;

/// <summary>
/// A rocket on a stand. At a touch, it flies up and bursts into sparks, each time in other colours. Soon, a new one stands there.
/// </summary>
public static class Fireworks
{
    private const float FLIGHT_SECONDS = 0.9f;
    private const float FLIGHT_HEIGHT = 400; // pixels
    private const float ROCKET_HEIGHT = 100; // pixels: the burst is at the tip of the rocket
    private const float SECONDS_TO_NEXT_ROCKET = 1.8f; // from the launch
    private const string ROCKET = "Rocket"; // the name by which the animations find the rocket

    /// <summary>Adds the stand, with its foot at this position.</summary>
    public static void AddFireworks(this Backdrop scenery, float x, float y)
    {
        Piece stand = scenery.AddGroup("Fireworks", x, y).CastsShadow(radiusX: 44, radiusY: 6);
        stand.AddGroup(ROCKET).Put(Firework, 0, -56);
        Moment lit = stand.Layers(FireworkStand).Pressed();
        CorvelleFirstChnagePsColor burst = stand.AddBurst(); // the misspelt name is saved

        // The animator plays its first clip by itself, until a touch plays the flight.
        AnimationClip flight = MakeFlight();
        AnimationClip ready = new AnimationClip("Ready").Y(ROCKET, (0, 0)).Active(ROCKET, (0, true));
        Animator animator = stand.GameObject.Animate(ready, flight);
        lit.Event.WireCall(() => animator.Play("Flight"));

        CorvelleFirstAnimationEvents events = stand.Add<CorvelleFirstAnimationEvents>();
        events.anim = flight;
        stand.When(events.OnAnimationStart).Sounds(Sounds.Toy.WhistleUp).Puffs(Puff.Dust, 0, -60);
        stand.When(events.OnAnimationEnd).Does(burst.ChangeAllColors)
            .Sounds(Sounds.Break.Balloon).Sounds(Sounds.Magic.Sparkle);
        foreach (ParticleSystem sparks in new[] { burst.mainPs, burst.brightPs, burst.sparkPs })
            events.OnAnimationEnd.WireCall(() => sparks.Play(withChildren: false));
    }

    /// <summary>Makes the animation of a rocket that flies up, vanishes where it bursts, and is back on its stand a while later.</summary>
    private static AnimationClip MakeFlight()
    {
        const float MOMENT = 0.1f; // seconds

        AnimationClip flight = new("Flight") { Length = SECONDS_TO_NEXT_ROCKET };
        flight.Y(ROCKET, (0, 0), (FLIGHT_SECONDS, Board.Units(FLIGHT_HEIGHT), Ease.InQuad), (FLIGHT_SECONDS + MOMENT, 0));
        flight.Active(ROCKET, (0, true), (FLIGHT_SECONDS, false), (SECONDS_TO_NEXT_ROCKET - MOMENT, true));

        // CorvelleFirstAnimationEvents fills in which methods the clip calls at the launch and at the burst.
        return flight.Call(0.02f, "").Call(FLIGHT_SECONDS, "");
    }

    /// <summary>Adds the sparks of the burst, and the component that colours them.</summary>
    private static CorvelleFirstChnagePsColor AddBurst(this Piece stand)
    {
        Piece burst = stand.AddGroup("Burst", 0, -FLIGHT_HEIGHT - ROCKET_HEIGHT).Glowing();
        CorvelleFirstChnagePsColor colors = stand.Add<CorvelleFirstChnagePsColor>();
        colors.mainPs = burst.AddSparks(count: 36, speed: 3.4f, size: 0.26f);
        colors.brightPs = burst.AddSparks(count: 18, speed: 1.8f, size: 0.34f);
        colors.sparkPs = burst.AddSparks(count: 30, speed: 4.4f, size: 0.12f);
        colors.colorSets = [.. Palette.Rainbow.Zip(Palette.Rainbow.Skip(1), NewColorSet)]; // neighbours in the rainbow go together
        return colors;
    }

    private static CorvelleFirstChnagePsColor.Module NewColorSet(Color first, Color second) => new()
    {
        mainColor1 = first,
        mainColor2 = second,
        brightColor1 = second,
        brightColor2 = Palette.Cream,
        sparkColor = Palette.Cream,
    };

    /// <summary>Adds sparks that fly off in all directions at once.</summary>
    /// <param name="speed">Speed of the fastest sparks, in units a second.</param>
    /// <param name="size">The size of each spark, in units.</param>
    private static ParticleSystem AddSparks(this Piece burst, int count, float speed, float size)
    {
        ParticleSystem sparks = burst.AddGroup("Sparks").Add<ParticleSystem>();
        ParticleMain main = sparks.Main;
        main.PlaysOnStart = false;
        main.Loops = false;
        main.Duration = 0.1f;
        main.StartLifetime = 0.9f;
        main.StartSpeed = new ParticleValue(speed * 0.6f, speed);
        main.StartSize = size;
        main.GravityModifier = 0.15f;
        sparks.Emission.RateOverTime = 0; // all sparks start at once
        sparks.Emission.Burst = count;
        sparks.Shape.Type = ParticleShapeType.Circle;
        sparks.Shape.Radius = 0.05f;
        sparks.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        sparks.Renderer.Sprites = [Spark.Value];
        return sparks;
    }
}
