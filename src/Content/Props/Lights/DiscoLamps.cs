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
    private const float LOUDNESS_STEPS = 70; // from silence to the loudest sound: so many that quiet music, too, reaches the steps with a colour

    private static readonly float[] _lampXs = [-60, -34, 34, 60]; // pixels from the ball
    private static readonly float[] _rayAngles = [66, 40, -40, -66]; // degrees

    /// <summary>
    /// Adds the sparks that twinkle round the ball at each visit, as they are never saved. The game finds every <see cref="Fitting"/> that
    /// a field holds.
    /// </summary>
    private static readonly Fitting _twinkling = Fitting.AtEachVisit<ParticleSystem>(TWINKLES, (twinkles, props) =>
    {
        SetUp(twinkles);
        props.Find<LightsSincronizedWithMusic>(LAMP).particles = [twinkles];
    });

    /// <summary>
    /// The colours of the lamps from quiet music to loud. They are listed twice, as steps of loudness beyond the end of the list all have
    /// the first colour.
    /// </summary>
    private static Color[] ColoursByLoudness => [.. DiscoColours.EquallyBright, .. DiscoColours.EquallyBright];

    /// <summary>Adds the ball and its button. A room can have only one.</summary>
    /// <param name="x">The x of the ball.</param>
    public static MusicPlayer AddDiscoLamp(this Stage room, float x, float buttonX, float buttonY)
    {
        Piece lamp = room.AddGroup(LAMP, x, BALL_Y).FindableAs(LAMP);
        Piece shine = lamp.AddGroup("Shine").Glowing().IgnoredByFingers();
        Piece spots = shine.AddGroup("Spots"); // patches of light that wander about the room
        Piece firstSpots = spots.Put(DiscoSpotsA);

        // The show hides all lights until a party begins, and then changes their colours. It has two colours at a time, which the lights
        // get by turns, in the order of this list.
        List<Piece> lights = [firstSpots, spots.Put(DiscoSpotsB)];
        foreach (float angle in _rayAngles) lights.Add(shine.Put(DiscoRay).Turned(angle));

        lamp.Put(DiscoCrown, 0, -BALL_Y);
        Piece ball = lamp.AddGroup("Ball");
        Piece mirrors = ball.Put(DiscoBall1);
        ball.Pressed().Swings().Sounds(Sounds.Tap.Glass);
        lights.AddRange(lamp.AddLamps());
        MonoBehaviourEvents party = lamp.AddParty(spots, mirrors, shownDuringShow: firstSpots);

        Moment buttonPressed = room.AddGroup("Disco button", buttonX, buttonY).AddButton(DiscoButton, DiscoButtonPressed, 0, 0)
            .Sounds(Sounds.Switch.Button);
        LightsSincronizedWithMusic show = lamp.AddShow(buttonPressed.Owner.Clickable, lights);
        lamp.AddGroup(TWINKLES).FindableAs(TWINKLES).IgnoredByFingers();
        Piece lampBar = lamp.AddGroup("Lamp bar").TouchArea(0, LAMPS_Y, width: 170, height: 50);

        // The show listens to the button by itself, but only to one.
        ball.Pressed().Sounds(Sounds.Switch.Button).Does(show.StepOn);
        lampBar.Pressed().Sounds(Sounds.Switch.Button).Does(show.StepOn);
        return new MusicPlayer(party.onEnable, show.PutOut);
    }

    /// <summary>Makes the room dark during a party, while the ball turns and the patches of light wander about.</summary>
    /// <param name="shownDuringShow">
    /// One of the lights of the show. The party is a part of it, and so begins and ends with the show.
    /// </param>
    /// <returns>Tells when a party begins and ends.</returns>
    private static MonoBehaviourEvents AddParty(this Piece lamp, Piece spots, Piece mirrors, Piece shownDuringShow)
    {
        Piece party = shownDuringShow.AddGroup("Party").LightsSurroundings(reachInUnits: 4.5f);
        party.AddRoomLight(amount: -0.75f);
        MonoBehaviourEvents life = party.GetOrAdd<MonoBehaviourEvents>();
        Switch turning = lamp.AddSwitch().Spins(spots, SECONDS_PER_TURN)
            .Animates(mirrors, BALL_FRAME_SECONDS, DiscoBall1, DiscoBall2, DiscoBall3);
        life.onEnable.Wire(turning.State.Execute);
        life.onDisable.Wire(turning.State.Revert);
        return life;
    }

    /// <summary>Adds the small lamps beside the ball: how they look when they are off, and in front of that their light.</summary>
    /// <returns>The lights.</returns>
    private static List<Piece> AddLamps(this Piece lamp)
    {
        const float GLOW_SCALE = 0.64f;

        foreach (float x in _lampXs) lamp.Put(DiscoLampOff, x, LAMPS_Y).Scaled(LAMP_SCALE);
        Piece lit = lamp.AddGroup("Lamps").Glowing();
        List<Piece> lights = [];
        foreach (float x in _lampXs) lights.Add(lit.Put(Pictures.Common.Glow, x, LAMPS_Y).Scaled(GLOW_SCALE));
        foreach (float x in _lampXs) lights.Add(lit.Put(DiscoLampWhite, x, LAMPS_Y).Scaled(LAMP_SCALE));
        return lights;
    }

    /// <summary>Adds the component that plays the music, and shows and colours the lights.</summary>
    private static LightsSincronizedWithMusic AddShow(this Piece lamp, Clickable button, List<Piece> lights)
    {
        LightsSincronizedWithMusic show = lamp.Add<LightsSincronizedWithMusic>(); // the misspelt names are saved
        show.musicClickable = button;
        show.source = lamp.AddSpeaker();
        show.musics = Sounds.Disco.Tracks.Clips();
        show.lights = [.. lights.Select(light => light.Hidden().Renderer)];
        show.colors = ColoursByLoudness;
        for (int i = 0; i < lights.Count; i++) lights[i].Tinted(ColoursByLoudness[i % 2]); // as the show does
        show.waitTime = DiscoColours.MIN_CHANGE_SECONDS;
        show.speedMultiplyer = LOUDNESS_STEPS;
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

    /// <summary>Makes a particle system twinkle.</summary>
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
