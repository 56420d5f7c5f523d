using Content.Music;
using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>Lamps that change colour with the loudness of music. Neighbours have different colours.</summary>
public static class MusicLamps
{
    private const string BAR = "Music lamps"; // the name by which the bar is found at each visit
    private const int LOUDNESS_BANDS = 5; // each band of loudness has a colour

    // The bar under the ceiling, in pixels.
    private const float LAMP_SPACING = 104;
    private const float PEOPLE_BELOW_BAR = 480;
    private static readonly float[] _beamTilts = [14, 7, 0, -7, -14]; // degrees, of each lamp from left to right

    // The lamps of a stage, in pixels.
    private const int FOOTLIGHT_COUNT = 5;
    private const float FOOTLIGHT_SPACING = 100;
    private const float STAGE_BEAMS_Y = -476;
    private const float STAGE_BEAM_SCALE = 0.82f;

    /// <summary>Makes the bar follow any music in the room. The game finds this field by itself.</summary>
    private static readonly Fitting _following = Fitting.AtEachVisit<MusicFollower>(BAR, (follower, props) =>
    {
        follower.lamps = props.Find<MusicChangesSpritesColor>(BAR);
        follower.music = [.. Sounds.MusicInPlaces.Clips(), Sounds.Club.Drumming.Value];
    });

    /// <summary>
    /// Adds a bar with lamps under the ceiling. While any music plays in the room, the room grows dark and the lamps shine. A room can have
    /// only one bar.
    /// </summary>
    /// <param name="others">More lights that shine with these lamps. They have to be drawn in white.</param>
    /// <returns>The component that listens to the music.</returns>
    public static LoudnessAudioControlBase AddMusicLamps(this Stage room, float x, float y, params Piece[] others)
    {
        Piece bar = room.AddGroup(BAR, x, y).FindableAs(BAR);
        Piece beams = bar.AddGroup("Beams").Glowing().IgnoredByFingers();
        Piece dusk = bar.AddRoomLight(amount: -0.75f);
        dusk.AddGroup("Light", 0, PEOPLE_BELOW_BAR).LightsSurroundings(reachInUnits: 4);
        bar.Put(LampBar);

        List<Piece>[] lights = [[], []]; // the two halves have different colours
        for (int i = 0; i < _beamTilts.Length; i++)
        {
            float lampX = (i - _beamTilts.Length / 2) * LAMP_SPACING;
            Piece lamp = bar.AddLamp(i, lampX);
            lights[i % 2].Add(beams.Put(MusicLampBeam, lampX).Turned(_beamTilts[i]));
            lights[i % 2].Add(lamp.AddGroup("Lens").Glowing().Put(MusicLampWhite));
        }
        foreach (Piece other in others)
        {
            List<Piece> smallerHalf = lights[0].Count <= lights[1].Count ? lights[0] : lights[1];
            smallerHalf.Add(other);
        }

        MusicChangesSpritesColor colours = bar.FollowsMusic(lights);
        Moment begins = bar.When(colours.Started);
        Moment ends = bar.When(colours.Stopped);
        foreach (Piece light in lights.SelectMany(half => half).Append(dusk))
        {
            begins.Shows(light.Hidden());
            ends.Hides(light);
        }
        return colours;
    }

    /// <summary>
    /// Adds lamps along the front of a stage, and beams behind the people on it. A touch on any of the lamps begins some music to sing to,
    /// and the next one ends it.
    /// </summary>
    /// <param name="y">Height of the lamps, from the pivot of the stage's front.</param>
    public static MusicPlayer AddFootlights(this Piece front, float y, Piece stage)
    {
        Switch playing = front.AddSwitch();
        Piece beams = stage.AddGroup("Beams").Glowing().IgnoredByFingers();
        List<Piece>[] lights =
        [
            [beams.Put(MusicLampBeam, -120, STAGE_BEAMS_Y).Turned(4).Scaled(STAGE_BEAM_SCALE)],
            [beams.Put(MusicLampBeam, 110, STAGE_BEAMS_Y).Turned(-4).Scaled(STAGE_BEAM_SCALE)],
        ];
        playing.Shows(beams).Shows(stage.AddGroup("Light", 0, -230).LightsSurroundings(reachInUnits: 3.4f, strength: 1.2f));
        for (int i = 0; i < FOOTLIGHT_COUNT; i++)
        {
            float lampX = (i - FOOTLIGHT_COUNT / 2) * FOOTLIGHT_SPACING;
            Piece lamp = front.AddGroup($"Footlight {i + 1}", lampX, y).Layers(FootlightOff);
            Piece lit = lamp.AddGroup("Lit").Glowing();
            lights[i % 2].Add(lit.Put(Pictures.Common.Glow).Scaled(0.7f).IgnoredByFingers());
            lights[i % 2].Add(lit.Put(FootlightWhite));
            playing.FlippedBy(lamp).Shows(lit);
        }

        MusicChangesSpritesColor colours = front.FollowsMusic(lights);
        colours.SetAudioClip(Sounds.Disco.OnStage);
        colours.SetLoop(true);
        colours.SetIs3D(true);
        playing.TurnedOn.Sounds(Sounds.Switch.Lever).Does(colours.StartSound);
        playing.TurnedOff.Sounds(Sounds.Switch.Lever).Does(colours.StopSound);
        return new MusicPlayer(colours.Started, playing.AddIdempotentAction().Revert);
    }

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
    /// <param name="lights">Two halves, which have different colours.</param>
    private static MusicChangesSpritesColor FollowsMusic(this Piece player, List<Piece>[] lights)
    {
        MusicChangesSpritesColor colours = player.Add<MusicChangesSpritesColor>();
        colours.coolDown = DiscoColours.CHANGE_SECONDS;
        colours.loudnessIntervals = new LoudnessAudioControlBase.LoudnessInterval[LOUDNESS_BANDS];
        for (int i = 0; i < LOUDNESS_BANDS; i++) colours.loudnessIntervals[i] = new LoudnessAudioControlBase.LoudnessInterval();
        colours.colorsArray = DiscoColours.Bright;
        colours.silentSoundColor = Color.Hex(0xd8d0f4);

        // The component gives every other light in its list another colour, which is two further on.
        colours.renderersToSkip = 1;
        colours.skippedRenderersColorOffset = 2;
        colours.lightSpritesArray = ListByTurns(lights);
        return colours;
    }

    /// <summary>Lists the lights of both halves by turns. The shorter half begins anew until the longer one has ended.</summary>
    private static SpriteRenderer[] ListByTurns(List<Piece>[] lights)
    {
        List<SpriteRenderer> renderers = [];
        int longest = lights.Max(half => half.Count);
        for (int i = 0; i < longest; i++)
        {
            foreach (List<Piece> half in lights) renderers.Add(half[i % half.Count].Renderer);
        }
        return [.. renderers];
    }
}
