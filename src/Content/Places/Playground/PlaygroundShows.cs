using Framework.Custom;
using static Content.Pictures.Playground;

namespace Content;

/// <summary>What there is to watch: the little stage, the fireworks and the squirrel.</summary>
internal static class PlaygroundShows
{
    private const float FLIGHT = 0.9f, BURST_HEIGHT = 400; // seconds; pixels

    /// <summary>The spotlight turns to whichever of the three stars is tapped.</summary>
    public static void AddLittleStage(this Stage room, float x, float y)
    {
        Piece stage = room.Stand("Stage", x, y, shadow: 236).Layers(StageBack).SnowCap(-220, 220, -454).Glowing(0.4f);
        stage.Thing("Curtain", 0, -300).TouchArea(0, 72, 460, 456).Pressed().Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti);

        Piece lamp = stage.Thing("Spotlight", 0, -396).Glowing().Turned(180);
        lamp.Put(SpotlightBeam).Unmeasured();
        lamp.Put(Spotlight);
        lamp.AtNight().Shows(lamp.Light(0, -270, size: 0.4f));
        LookClickRotation aim = lamp.Add<LookClickRotation>();
        (aim.startAngle, aim.rotationTime, aim.clickables) = (180, 0.6f, [Star(-150), Star(0), Star(150)]);

        // In front of the beam, which would veil whoever performs.
        Surface boards = stage.Shelf(-230, 230, -74).MadeOf(Grounds.Wood);
        boards.Toy(Icons.Drum, Stuff.Wood, -120, high: 66).Says(Sounds.Play.DrumRoll).Tapped.Puffs(Puff.Notes, 0, -60);
        boards.Toy(Icons.Microphone, Stuff.Plastic, -30, high: 50).Says(Sounds.Body.Hiccup, Sounds.Body.Toot);
        boards.Toy(Icons.Trumpet, Stuff.LightMetal, 50, high: 56).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -50);
        boards.Toy(Icons.Accordion, Stuff.Wood, 134, high: 60).Says(Sounds.Play.Accordion).Tapped.Puffs(Puff.Notes, 0, -60);

        Clickable Star(float at) => stage.Put(StageButton, at, -28).Answers(Sounds.Switch.Lever).Own<Clickable>();
    }

    /// <summary>A rocket goes up at each touch, and bursts in other colours.</summary>
    public static void AddFireworks(this Backdrop scenery, float x, float y)
    {
        Piece stand = scenery.Thing("Fireworks", x, y).Shadow(44, 6);
        stand.Thing("Rocket").Put(Firework, 0, -56);
        Moment lit = stand.Layers(FireworkStand).Pressed();

        Piece burst = stand.Thing("Burst", 0, -BURST_HEIGHT - 100).Glowing();
        CorvelleFirstChnagePsColor colors = stand.Add<CorvelleFirstChnagePsColor>();
        (colors.mainPs, colors.brightPs, colors.sparkPs) =
            (burst.Sparks(count: 36, speed: 3.4f, size: 0.26f), burst.Sparks(18, 1.8f, 0.34f), burst.Sparks(30, 4.4f, 0.12f));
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
            relay.OnAnimationEnd.WireCall(() => sparks.Play(false));
    }

    /// <summary>At a touch it leaps to another of its perches.</summary>
    public static void AddSquirrel(this Stage room, params (float X, float Y)[] perches)
    {
        Piece treetops = room.Thing("Treetops").AtDepth(620), squirrel = treetops.Thing("Squirrel");
        Piece fur = squirrel.Put(Icons.Chipmunk).High(62);

        MovePlacesMechanic leaps = treetops.Add<MovePlacesMechanic>();
        leaps.places = [.. perches.Select(perch => new Framework.Custom.Place
        {
            position = room.Thing("Perch", perch.X, perch.Y).Transform,
            moveToThisPointDuration = 1,
            moveCurveX = AnimationCurve.Linear(0, 0, 1, 1),
            moveCurveY = AnimationCurve.Linear(0, 0, 1, 1),
        })];
        (leaps.target, squirrel.Transform.PositionXY) = (squirrel.Transform, leaps.places[0].PositionOffset());
        squirrel.Pressed().Sounds(Sounds.Animal.Mouse).Does(leaps.MoveToRandomPosition);
        new Moment(leaps.onMovementStart, squirrel, fur).Hops(height: 80, seconds: 1).Puffs(Puff.Leaves);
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
        (main.PlaysOnStart, main.Loops, main.Duration, main.StartLifetime) = (false, false, 0.1f, 0.9f);
        (main.StartSpeed, main.StartSize, main.GravityModifier) = (new ParticleValue(speed * 0.6f, speed), size, 0.15f);
        (sparks.Emission.RateOverTime, sparks.Emission.Burst) = (0, count);
        (sparks.Shape.Type, sparks.Shape.Radius) = (ParticleShapeType.Circle, 0.05f);
        sparks.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        sparks.Renderer.Sprites = [Spark.Value];
        return sparks;
    }
}
