using Content.Music;
using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>
/// Lamps that change colour with the loudness of music: a bar under the ceiling, and the footlights of a stage. Lamps side by side have
/// different colours.
/// </summary>
public static class MusicLamps
{
    private const string BAR = "Music lamps"; // the name by which the bar is found at each visit
    private const int LOUDNESS_BANDS = 5; // each band of loudness has a colour, and also a move of people on a dance floor

    // The bar under the ceiling, in pixels.
    private const float LAMP_SPACING = 104;
    private const float PEOPLE_BELOW_BAR = 480;
    private static readonly float[] _beamTilts = [14, 7, 0, -7, -14]; // degrees, of each lamp from left to right

    // The lamps of a stage, in pixels.
    private const int FOOTLIGHT_COUNT = 5;
    private const float FOOTLIGHT_SPACING = 100;
    private const float STAGE_BEAMS_Y = -476;
    private const float STAGE_BEAM_SCALE = 0.82f;

    /// <summary>Makes the bar follow any music in the room. The game finds every <see cref="Fitting"/> that a field holds.</summary>
    private static readonly Fitting _following = Fitting.AtEachVisit<MusicFollower>(BAR, (follower, props) =>
    {
        follower.lamps = props.Find<MusicChangesSpritesColor>(BAR);
        follower.music = [.. Sounds.MusicInPlaces.Clips(), Sounds.Club.Drumming.Value];
    });

    /// <summary>
    /// Adds a bar with lamps under the ceiling. While any music plays in the room, the room grows dark and the lamps shine. A room can have
    /// only one bar.
    /// </summary>
    /// <param name="others">More lights that shine with these lamps, and are hidden without music. They have to be drawn in white.</param>
    /// <returns>The component that listens to the music.</returns>
    public static LoudnessAudioControlBase AddMusicLamps(this Stage room, float x, float y, params Piece[] others)
    {
        Piece bar = room.AddGroup(BAR, x, y).FindableAs(BAR);
        Piece beams = bar.AddGroup("Beams").Glowing().IgnoredByFingers();
        Piece dusk = bar.AddRoomLight(amount: -0.75f);
        dusk.AddGroup("Light", 0, PEOPLE_BELOW_BAR).LightsSurroundings(reachInUnits: 4);
        bar.Put(LampBar);

        var lights = new TwoColouredLights();
        for (int i = 0; i < _beamTilts.Length; i++)
        {
            float lampX = XInRow(i, _beamTilts.Length, LAMP_SPACING);
            Piece lamp = bar.AddLamp(i, lampX);
            lights.AddLamp(i, beams.Put(MusicLampBeam, lampX).Turned(_beamTilts[i]));
            lights.AddLamp(i, lamp.AddGroup("Lens").Glowing().Put(MusicLampWhite));
        }
        foreach (Piece other in others) lights.AddOther(other);

        MusicChangesSpritesColor colours = bar.FollowsMusic(lights);
        Moment begins = bar.When(colours.Started);
        Moment ends = bar.When(colours.Stopped);
        foreach (Piece light in lights.All.Append(dusk))
        {
            light.Hidden();
            begins.Shows(light);
            ends.Hides(light);
        }
        return colours;
    }

    /// <summary>
    /// Adds lamps along the front of a stage, and beams behind the people on it. A touch on any of the lamps begins some music to sing to,
    /// and the next one ends it.
    /// </summary>
    /// <param name="y">Height of the lamps, in pixels from the pivot of the stage's front.</param>
    /// <param name="stage">Gets the beams and the light on the people.</param>
    /// <returns>The music, so that other players can stop it.</returns>
    public static MusicPlayer AddFootlights(this Piece front, float y, Piece stage)
    {
        Switch playing = front.AddSwitch();
        Piece beams = stage.AddGroup("Beams").Glowing().IgnoredByFingers();
        var lights = new TwoColouredLights();
        lights.AddLamp(0, beams.Put(MusicLampBeam, -120, STAGE_BEAMS_Y).Turned(4).Scaled(STAGE_BEAM_SCALE));
        lights.AddLamp(1, beams.Put(MusicLampBeam, 110, STAGE_BEAMS_Y).Turned(-4).Scaled(STAGE_BEAM_SCALE));
        playing.Shows(beams).Shows(stage.AddGroup("Light", 0, -230).LightsSurroundings(reachInUnits: 3.4f, strength: 1.2f));
        for (int i = 0; i < FOOTLIGHT_COUNT; i++)
        {
            float lampX = XInRow(i, FOOTLIGHT_COUNT, FOOTLIGHT_SPACING);
            Piece lamp = front.AddGroup($"Footlight {i + 1}", lampX, y).Layers(FootlightOff);
            Piece lit = lamp.AddGroup("Lit").Glowing();
            lights.AddLamp(i, lit.Put(Pictures.Common.Glow).Scaled(0.7f).IgnoredByFingers());
            lights.AddLamp(i, lit.Put(FootlightWhite));
            playing.FlippedBy(lamp).Shows(lit);
        }

        MusicChangesSpritesColor colours = front.FollowsMusic(lights);
        colours.SetAudioClip(Sounds.Disco.OnStage);
        colours.SetLoop(true);
        colours.SetIs3D(true);
        playing.TurnedOn.Sounds(Sounds.Switch.Lever).Does(colours.StartSound);
        playing.TurnedOff.Sounds(Sounds.Switch.Lever).Does(colours.StopSound);

        // This also turns the footlights off, and makes no sound if there is no music.
        Action stop = playing.AddIdempotentAction().Revert;
        return new MusicPlayer(colours.Started, stop);
    }

    /// <summary>Returns where a lamp is in a row that has its middle at 0.</summary>
    private static float XInRow(int index, int count, float spacing) => (index - (count - 1) / 2f) * spacing;

    /// <summary>Adds a lamp to the bar. A touch makes it shine for a moment, also without music.</summary>
    private static Piece AddLamp(this Piece bar, int index, float x)
    {
        Piece lamp = bar.AddGroup($"Music lamp {index + 1}", x).Layers(MusicLamp);
        Piece tried = lamp.AddGroup("Tried out").Glowing().IgnoredByFingers();
        tried.Put(MusicLampBeam).Turned(_beamTilts[index]);
        tried.Put(MusicLampWhite);
        lamp.Pressed().Swings().Sounds(Sounds.Switch.Lamp).ShowsBriefly(tried, seconds: 1.6f);
        return lamp;
    }

    /// <summary>Adds the component that colours some lights.</summary>
    private static MusicChangesSpritesColor FollowsMusic(this Piece player, TwoColouredLights lights)
    {
        MusicChangesSpritesColor colours = player.Add<MusicChangesSpritesColor>();
        colours.coolDown = DiscoColours.MIN_CHANGE_SECONDS;
        colours.loudnessIntervals = new LoudnessAudioControlBase.LoudnessInterval[LOUDNESS_BANDS];
        for (int i = 0; i < LOUDNESS_BANDS; i++)
            colours.loudnessIntervals[i] = new LoudnessAudioControlBase.LoudnessInterval(); // the component finds the limits by itself
        colours.colorsArray = DiscoColours.EquallyBright;
        colours.silentSoundColor = Color.Hex(0xd8d0f4);

        // The component gives every other light in its list another colour, which is two further on.
        colours.renderersToSkip = 1;
        colours.skippedRenderersColorOffset = 2;
        colours.lightSpritesArray = lights.ListByTurns();
        return colours;
    }

    /// <summary>Two groups of lights, which always have different colours.</summary>
    private sealed class TwoColouredLights
    {
        private readonly List<Piece> _first = [];
        private readonly List<Piece> _second = [];

        public IEnumerable<Piece> All => [.. _first, .. _second];

        /// <summary>Adds a light of a lamp in a row. Lamps side by side get different colours.</summary>
        /// <param name="index">Where the lamp is in its row.</param>
        public void AddLamp(int index, Piece light) => (index % 2 == 0 ? _first : _second).Add(light);

        /// <summary>Adds a light that is in no row.</summary>
        public void AddOther(Piece light) => (_first.Count <= _second.Count ? _first : _second).Add(light);

        /// <summary>Lists the lights of both groups by turns. The shorter group begins anew until the longer one has ended.</summary>
        public SpriteRenderer[] ListByTurns()
        {
            List<SpriteRenderer> renderers = [];
            int longest = Math.Max(_first.Count, _second.Count);
            for (int i = 0; i < longest; i++)
            {
                renderers.Add(_first[i % _first.Count].Renderer);
                renderers.Add(_second[i % _second.Count].Renderer);
            }
            return [.. renderers];
        }
    }
}
