using Content.Music;
using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>
/// A mirror ball. A touch on it, or on its button on the wall, starts it: the room grows dark, patches of light wander about it,
/// and lamps change colour to the music. Three tracks, and then it is over.
/// </summary>
public static class DiscoLamps
{
    private const string LAMP = "Disco lamp";
    private const string TWINKLES = "Twinkles of the disco lamp";
    // Pixels below the ceiling; from the ball.
    private const float BALL = 138;
    private const float LAMPS = -74;
    private const float LAMP_SIZE = 0.8f;
    private const float SECONDS_A_TURN = 40;
    private const float BALL_FRAME = 0.14f;

    private static readonly float[] _lampsAt = [-60, -34, 34, 60]; // pixels
    private static readonly float[] _rays = [66, 40, -40, -66]; // degrees

    private static readonly Fitting _twinkling = Fitting.Of<ParticleSystem>(TWINKLES, (twinkles, props) =>
    {
        SetUp(twinkles);
        props.Find<LightsSincronizedWithMusic>(LAMP).particles = [twinkles];
    });

    /// <summary>A room has one.</summary>
    /// <param name="x">Of the ball.</param>
    public static MusicPlayer AddDiscoLamp(this Stage room, float x, float buttonX, float buttonY)
    {
        Piece lamp = room.Thing(LAMP, x, BALL).Marked(LAMP);
        Piece shine = lamp.Thing("Shine").Glowing().IgnoredByFingers();
        Piece spots = shine.Thing("Spots");
        List<Piece> lights = [spots.Put(DiscoSpotsA), spots.Put(DiscoSpotsB)];
        lights.AddRange(_rays.Select(angle => shine.Put(DiscoRay).Turned(angle)));

        lamp.Put(DiscoCrown, 0, -BALL);
        Piece ball = lamp.Thing("Ball");
        Piece mirrors = ball.Put(DiscoBall1);
        ball.Pressed().Swings().Sounds(Sounds.Tap.Glass);
        foreach (float at in _lampsAt) lamp.Put(DiscoLampOff, at, LAMPS).Scaled(LAMP_SIZE);
        Piece crown = lamp.Thing("Lamps").Glowing();
        lights.AddRange(_lampsAt.Select(at => crown.Put(Pictures.Common.Glow, at, LAMPS).Scaled(0.64f)));
        lights.AddRange(_lampsAt.Select(at => crown.Put(DiscoLampWhite, at, LAMPS).Scaled(LAMP_SIZE)));

        Piece party = lights[0].Thing("Party").Brightens(4.5f);
        party.RoomLight(-0.75f);
        MonoBehaviourEvents life = party.GetOrAdd<MonoBehaviourEvents>();
        Switch turning = lamp.Switch().Spins(spots, SECONDS_A_TURN).Flickers(mirrors, BALL_FRAME, DiscoBall1, DiscoBall2, DiscoBall3);
        life.onEnable.Wire(turning.State.Execute);
        life.onDisable.Wire(turning.State.Revert);

        Moment pressed = room.Thing("Disco button", buttonX, buttonY).Button(DiscoButton, DiscoButtonPressed, 0, 0)
            .Sounds(Sounds.Switch.Button);
        LightsSincronizedWithMusic show = lamp.Add<LightsSincronizedWithMusic>();
        show.musicClickable = pressed.Owner.Clickable;
        show.source = lamp.Speaker();
        show.musics = Sounds.Disco.Tracks.Clips();
        show.lights = [.. lights.Select(light => light.Hidden().Renderer)];
        show.colors = Steps;
        foreach ((int i, Piece light) in lights.Index()) light.Tinted(Steps[i % 2]);
        show.waitTime = DiscoColours.CHANGE_SECONDS;
        show.speedMultiplyer = 70;
        lamp.Thing(TWINKLES).Marked(TWINKLES).IgnoredByFingers();
        foreach (Piece part in new Piece[] { ball, lamp.Thing("Lamp bar").TouchArea(0, LAMPS, 170, 50) })
            part.Pressed().Sounds(Sounds.Switch.Button).Does(show.StepOn);
        return new MusicPlayer(life.onEnable, show.PutOut);
    }

    // Songs are about as loud as each other: their quiet parts keep the colours that there are, and each louder one has its own.
    private static Color[] Steps => [.. DiscoColours.Bright, .. DiscoColours.Bright];

    private static AudioSource Speaker(this Piece lamp)
    {
        AudioSource speaker = lamp.Add<AudioSource>();
        speaker.PlayOnStart = false;
        speaker.Loop = true;
        speaker.SpatialBlend = 1;
        speaker.MinDistance = 3;
        speaker.MaxDistance = 18;
        speaker.Spread = 360;
        speaker.DopplerLevel = 0;
        return speaker;
    }

    private static void SetUp(ParticleSystem twinkles)
    {
        ParticleMain main = twinkles.Main;
        main.PlaysOnStart = false;
        main.Loops = true;
        main.StartLifetime = 0.9f;
        main.StartSpeed = 0;
        main.StartSize = new ParticleValue(0.14f, 0.34f);
        main.StartSpin = new ParticleValue(-60, 60);
        twinkles.Emission.RateOverTime = 5;
        twinkles.Shape.Type = ParticleShapeType.Circle;
        twinkles.Shape.Radius = 0.5f;
        twinkles.SizeOverLife = AnimationCurve.Through([(0, 0), (0.4f, 1), (1, 0)]);
        twinkles.Renderer.Sprites = [DiscoTwinkle.Value];
    }
}
