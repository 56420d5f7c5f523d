using static Content.Pictures.Playground;

namespace Content.Lights;

/// <summary>Fireworks: at each touch a rocket goes up, and bursts in other colours.</summary>
public static class Fireworks
{
    private const float FLIGHT = 0.9f; // seconds
    private const float BURST_HEIGHT = 400; // pixels

    public static void AddFireworks(this Backdrop scenery, float x, float y)
    {
        Piece stand = scenery.Thing("Fireworks", x, y).Shadow(44, 6);
        stand.Thing("Rocket").Put(Firework, 0, -56);
        Moment lit = stand.Layers(FireworkStand).Pressed();

        Piece burst = stand.Thing("Burst", 0, -BURST_HEIGHT - 100).Glowing();
        CorvelleFirstChnagePsColor colors = stand.Add<CorvelleFirstChnagePsColor>();
        colors.mainPs = burst.Sparks(count: 36, speed: 3.4f, size: 0.26f);
        colors.brightPs = burst.Sparks(18, 1.8f, 0.34f);
        colors.sparkPs = burst.Sparks(30, 4.4f, 0.12f);
        colors.colorSets = [.. Palette.Rainbow.Zip(Palette.Rainbow.Skip(1), ColorSet)];

        AnimationClip flight = new AnimationClip("Flight") { Length = 2 * FLIGHT }
            .Y("Rocket", (0, 0), (FLIGHT, Board.Units(BURST_HEIGHT), Ease.InQuad), (FLIGHT + 0.1f, 0))
            .Active("Rocket", (0, true), (FLIGHT, false), (2 * FLIGHT - 0.1f, true))
            .Call(0.02f, "").Call(FLIGHT, ""); // the relay names them
        AnimationClip ready = new AnimationClip("Ready").Y("Rocket", (0, 0)).Active("Rocket", (0, true));
        Animator animator = stand.GameObject.Animate(ready, flight);
        lit.Event.WireCall(() => animator.Play("Flight"));

        CorvelleFirstAnimationEvents relay = stand.Add<CorvelleFirstAnimationEvents>();
        relay.anim = flight;
        stand.When(relay.OnAnimationStart).Sounds(Sounds.Toy.WhistleUp).Puffs(Puff.Dust, 0, -60);
        stand.When(relay.OnAnimationEnd).Does(colors.ChangeAllColors)
            .Sounds(Sounds.Break.Balloon).Sounds(Sounds.Magic.Sparkle);
        foreach (ParticleSystem sparks in new[] { colors.mainPs, colors.brightPs, colors.sparkPs })
            relay.OnAnimationEnd.WireCall(() => sparks.Play(withChildren: false));
    }

    private static CorvelleFirstChnagePsColor.Module ColorSet(Color first, Color second) => new()
    {
        mainColor1 = first,
        mainColor2 = second,
        brightColor1 = second,
        brightColor2 = Palette.Cream,
        sparkColor = Palette.Cream,
    };

    private static ParticleSystem Sparks(this Piece burst, int count, float speed, float size)
    {
        ParticleSystem sparks = burst.Thing("Sparks").Add<ParticleSystem>();
        ParticleMain main = sparks.Main;
        main.PlaysOnStart = false;
        main.Loops = false;
        main.Duration = 0.1f;
        main.StartLifetime = 0.9f;
        main.StartSpeed = new ParticleValue(speed * 0.6f, speed);
        main.StartSize = size;
        main.GravityModifier = 0.15f;
        sparks.Emission.RateOverTime = 0;
        sparks.Emission.Burst = count;
        sparks.Shape.Type = ParticleShapeType.Circle;
        sparks.Shape.Radius = 0.05f;
        sparks.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        sparks.Renderer.Sprites = [Spark.Value];
        return sparks;
    }
}
