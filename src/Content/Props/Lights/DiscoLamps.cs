using Content.Music;
using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>
/// A mirror ball under the ceiling, with lamps beside it. A touch on it, or on its button on the wall, starts a party: the room grows dark,
/// patches of light wander about, and the lamps change colour to the music. Two more touches change the track, and the next one ends it.
/// </summary>
public static class DiscoLamps
{
    // The names by which the lamp's parts are found at each visit.
    private const string LAMP = "Disco lamp";
    private const string TWINKLES = "Twinkles of the disco lamp";

    private const float BALL_Y = 138; // pixels below the ceiling
    private const float LAMPS_Y = -74; // pixels from the ball
    private const float LAMP_SCALE = 0.8f;
    private const float SECONDS_PER_TURN = 40; // of the patches of light
    private const float BALL_FRAME_SECONDS = 0.14f; // for which each picture of the turning ball is shown
    private const float COLOUR_STEPS = 70; // from silence to the loudest sound

    private static readonly float[] _lampXs = [-60, -34, 34, 60]; // pixels from the ball
    private static readonly float[] _rayAngles = [66, 40, -40, -66]; // degrees

    /// <summary>Adds the sparks that twinkle round the ball, which are never saved. The game finds this field by itself.</summary>
    private static readonly Fitting _twinkling = Fitting.AtEachVisit<ParticleSystem>(TWINKLES, (twinkles, props) =>
    {
        SetUp(twinkles);
        props.Find<LightsSincronizedWithMusic>(LAMP).particles = [twinkles];
    });

    /// <summary>
    /// The colours of the lamps, from those for quiet music to those for loud music. Songs are about as loud as each other: their quiet
    /// parts keep the colours that are there, and each louder part has its own.
    /// </summary>
    private static Color[] ColoursByLoudness => [.. DiscoColours.Bright, .. DiscoColours.Bright];

    /// <summary>Adds the ball and its button. A room can have only one.</summary>
    /// <param name="x">The x of the ball.</param>
    public static MusicPlayer AddDiscoLamp(this Stage room, float x, float buttonX, float buttonY)
    {
        Piece lamp = room.AddGroup(LAMP, x, BALL_Y).FindableAs(LAMP);
        List<Piece> lights = []; // everything that is shown only during a party, and changes colour

        Piece spots = lamp.AddSpotsAndRays(lights);
        lamp.Put(DiscoCrown, 0, -BALL_Y);
        Piece ball = lamp.AddGroup("Ball");
        Piece mirrors = ball.Put(DiscoBall1);
        ball.Pressed().Swings().Sounds(Sounds.Tap.Glass);
        lamp.AddLamps(lights);

        // The party belongs to one of the lights, and so begins and ends with them.
        Piece party = lights[0].AddGroup("Party").LightsSurroundings(reachInUnits: 4.5f);
        party.AddRoomLight(amount: -0.75f);
        MonoBehaviourEvents partyLife = party.GetOrAdd<MonoBehaviourEvents>();
        Switch turning = lamp.AddSwitch().Spins(spots, SECONDS_PER_TURN)
            .Animates(mirrors, BALL_FRAME_SECONDS, DiscoBall1, DiscoBall2, DiscoBall3);
        partyLife.onEnable.Wire(turning.State.Execute);
        partyLife.onDisable.Wire(turning.State.Revert);

        Moment buttonPressed = room.AddGroup("Disco button", buttonX, buttonY).AddButton(DiscoButton, DiscoButtonPressed, 0, 0)
            .Sounds(Sounds.Switch.Button);
        LightsSincronizedWithMusic show = lamp.AddShow(buttonPressed.Owner.Clickable, lights);
        lamp.AddGroup(TWINKLES).FindableAs(TWINKLES).IgnoredByFingers();
        Piece lampBar = lamp.AddGroup("Lamp bar").TouchArea(0, LAMPS_Y, width: 170, height: 50);
        foreach (Piece part in new Piece[] { ball, lampBar }) part.Pressed().Sounds(Sounds.Switch.Button).Does(show.StepOn);
        return new MusicPlayer(partyLife.onEnable, show.PutOut);
    }

    /// <summary>Adds the patches of light that wander about the room, and the rays that come from the ball.</summary>
    /// <returns>The patches.</returns>
    private static Piece AddSpotsAndRays(this Piece lamp, List<Piece> lights)
    {
        Piece shine = lamp.AddGroup("Shine").Glowing().IgnoredByFingers();
        Piece spots = shine.AddGroup("Spots");
        lights.Add(spots.Put(DiscoSpotsA));
        lights.Add(spots.Put(DiscoSpotsB));
        foreach (float angle in _rayAngles) lights.Add(shine.Put(DiscoRay).Turned(angle));
        return spots;
    }

    /// <summary>Adds the small lamps beside the ball: how they look when they are off, and in front of that their light.</summary>
    private static void AddLamps(this Piece lamp, List<Piece> lights)
    {
        foreach (float x in _lampXs) lamp.Put(DiscoLampOff, x, LAMPS_Y).Scaled(LAMP_SCALE);
        Piece lit = lamp.AddGroup("Lamps").Glowing();
        foreach (float x in _lampXs) lights.Add(lit.Put(Pictures.Common.Glow, x, LAMPS_Y).Scaled(0.64f));
        foreach (float x in _lampXs) lights.Add(lit.Put(DiscoLampWhite, x, LAMPS_Y).Scaled(LAMP_SCALE));
    }

    /// <summary>Adds the component that plays the music, and shows and colours the lights.</summary>
    private static LightsSincronizedWithMusic AddShow(this Piece lamp, Clickable button, List<Piece> lights)
    {
        LightsSincronizedWithMusic show = lamp.Add<LightsSincronizedWithMusic>();
        show.musicClickable = button;
        show.source = lamp.AddSpeaker();
        show.musics = Sounds.Disco.Tracks.Clips();
        show.lights = [.. lights.Select(light => light.Hidden().Renderer)];
        show.colors = ColoursByLoudness;
        for (int i = 0; i < lights.Count; i++) lights[i].Tinted(ColoursByLoudness[i % 2]);
        show.waitTime = DiscoColours.CHANGE_SECONDS;
        show.speedMultiplyer = COLOUR_STEPS;
        return show;
    }

    /// <summary>Adds the source of the music, which is louder the nearer the child is.</summary>
    private static AudioSource AddSpeaker(this Piece lamp)
    {
        AudioSource speaker = lamp.Add<AudioSource>();
        speaker.PlayOnStart = false;
        speaker.Loop = true;
        speaker.SpatialBlend = 1;
        speaker.MinDistance = 3; // units within which the music is at its loudest
        speaker.MaxDistance = 18; // units
        speaker.Spread = 360; // degrees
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
