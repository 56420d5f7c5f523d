using Content.Music;
using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>Lamps in the colour of how loud the music is just now. Every other one has another colour.</summary>
public static class MusicLamps
{
    private const string BAR = "Music lamps";
    private const int BANDS = 5;
    private const float APART = 104; // pixels
    private const float FOOTLIGHTS_APART = 100; // pixels
    private const float BEAMS = -476; // pixels
    private const float PEOPLE = 480; // pixels
    private const float BEAM_SIZE = 0.82f;

    private static readonly float[] _tilts = [14, 7, 0, -7, -14]; // degrees

    private static readonly Fitting _ears = Fitting.Of<MusicFollower>(BAR, (ears, props) =>
    {
        ears.lamps = props.Find<MusicChangesSpritesColor>(BAR);
        ears.music = [.. Sounds.PlayedInPlaces.Clips(), Sounds.Club.Drumming.Value];
    });

    /// <summary>
    /// A bar of lamps below the ceiling. While there is music in the room, whoever plays it, the room grows dark and they shine.
    /// </summary>
    /// <param name="others">More white lights that join them.</param>
    /// <returns>What listens to the music.</returns>
    public static LoudnessAudioControlBase AddMusicLamps(this Stage room, float x, float y, params Piece[] others)
    {
        Piece bar = room.Thing(BAR, x, y).Marked(BAR);
        Piece beams = bar.Thing("Beams").Glowing().IgnoredByFingers();
        Piece dusk = bar.RoomLight(-0.75f);
        dusk.Thing("Light", 0, PEOPLE).Brightens(4);
        bar.Put(LampBar);

        List<Piece>[] lights = [[], []];
        foreach ((int i, float tilt) in _tilts.Index())
        {
            float at = (i - _tilts.Length / 2) * APART;
            Piece lamp = bar.Thing($"Music lamp {i + 1}", at).Layers(MusicLamp);
            Piece tried = lamp.Thing("Tried out").Glowing().IgnoredByFingers();
            tried.Put(MusicLampBeam).Turned(tilt);
            tried.Put(MusicLampWhite);
            lamp.Pressed().Swings().Sounds(Sounds.Switch.Lamp).Flashes(tried, seconds: 1.6f);
            lights[i % 2].AddRange(beams.Put(MusicLampBeam, at).Turned(tilt), lamp.Thing("Lens").Glowing().Put(MusicLampWhite));
        }
        foreach (Piece other in others) lights.MinBy(half => half.Count)!.Add(other);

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
    /// Adds lamps in front of a stage and beams behind whoever stands there, with music to sing to: a touch on any of the lamps begins
    /// it, or ends it.
    /// </summary>
    public static MusicPlayer AddFootlights(this Piece front, float y, Piece stage)
    {
        Switch playing = front.Switch();
        Piece beams = stage.Thing("Beams").Glowing().IgnoredByFingers();
        List<Piece>[] lights =
        [
            [beams.Put(MusicLampBeam, -120, BEAMS).Turned(4).Scaled(BEAM_SIZE)],
            [beams.Put(MusicLampBeam, 110, BEAMS).Turned(-4).Scaled(BEAM_SIZE)],
        ];
        playing.Shows(beams).Shows(stage.Thing("Light", 0, -230).Brightens(3.4f, strength: 1.2f));
        for (int i = 0; i < BANDS; i++)
        {
            Piece lamp = front.Thing($"Footlight {i + 1}", (i - BANDS / 2) * FOOTLIGHTS_APART, y).Layers(FootlightOff);
            Piece lit = lamp.Thing("Lit").Glowing();
            lights[i % 2].AddRange(lit.Put(Pictures.Common.Glow).Scaled(0.7f).IgnoredByFingers(), lit.Put(FootlightWhite));
            playing.FlippedBy(lamp).Shows(lit);
        }

        MusicChangesSpritesColor colours = front.FollowsMusic(lights);
        colours.SetAudioClip(Sounds.Disco.OnStage);
        colours.SetLoop(true);
        colours.SetIs3D(true);
        playing.TurnedOn.Sounds(Sounds.Switch.Lever).Does(colours.StartSound);
        playing.TurnedOff.Sounds(Sounds.Switch.Lever).Does(colours.StopSound);
        return new MusicPlayer(colours.Started, playing.OnlyChanges().Revert);
    }

    /// <param name="lights">Two halves, which take turns in the list; the shorter one begins anew until the longer has ended.</param>
    private static MusicChangesSpritesColor FollowsMusic(this Piece player, List<Piece>[] lights)
    {
        MusicChangesSpritesColor colours = player.Add<MusicChangesSpritesColor>();
        colours.coolDown = DiscoColours.CHANGE_SECONDS;
        colours.loudnessIntervals = [.. Enumerable.Range(0, BANDS).Select(_ => new LoudnessAudioControlBase.LoudnessInterval())];
        colours.colorsArray = DiscoColours.Bright;
        colours.silentSoundColor = Color.Hex(0xd8d0f4);
        colours.renderersToSkip = 1;
        colours.skippedRenderersColorOffset = 2;
        colours.lightSpritesArray =
            [.. Enumerable.Range(0, lights.Max(half => half.Count)).SelectMany(i => lights.Select(half => half[i % half.Count].Renderer))];
        return colours;
    }
}
