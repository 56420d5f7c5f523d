using static Content.Pictures.Playroom;

namespace Content.Lights;

/// <summary>
/// A garland of stars in the colours of the rainbow. A pull on its cord, or nightfall, starts a show: the stars go on one by one and play a
/// scale upwards, and then go off again on the way down. A touch on a star plays its note.
/// </summary>
public static class FairyLights
{
    private const float STAR_SPACING = 76; // pixels
    private const float GARLAND_REACH = 270; // pixels from the garland's middle to either end
    private const float GARLAND_SAG = 48; // pixels by which the garland hangs down in its middle
    private const float SECONDS_PER_NOTE = 0.22f;

    /// <summary>Adds the garland. The position is the middle between its two ends.</summary>
    public static void AddFairyLights(this Stage room, float x, float y)
    {
        Piece garland = room.AddGroup("Fairy lights", x, y).Layers(Garland);
        EventSequencer show = garland.Add<EventSequencer>();
        show.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;

        Switch night = garland.AtNight();
        var litStars = new Piece[Palette.Rainbow.Count];
        for (int i = 0; i < litStars.Length; i++) litStars[i] = garland.AddStar(i, Palette.Rainbow[i], night);
        for (int i = 0; i < litStars.Length; i++) AddNote(i).Shows(litStars[i]).Wobbles(litStars[i]);
        for (int i = litStars.Length - 1; i >= 0; i--) AddNote(i).Hides(litStars[i]);

        Piece cord = garland.Put(PullCord, -GARLAND_REACH, 0);
        cord.Pulled().Swings().Sounds(Sounds.Switch.Lever).Does(show.RewindAndPlay);
        night.TurnedOn.Does(show.RewindAndPlay);

        // Adds a step to the show that plays a note.
        Moment AddNote(int note) => garland.When(show.AddStep(endDelay: SECONDS_PER_NOTE))
            .Sounds(Sounds.ToyMusic.XylophoneKeys[note], volume: 0.6f);
    }

    /// <summary>Adds a star. It glimmers all night, and shines brightly when it is played.</summary>
    /// <returns>The part of the star that is shown while it shines brightly.</returns>
    private static Piece AddStar(this Piece garland, int index, Color colour, Switch night)
    {
        float x = (index - (Palette.Rainbow.Count - 1) / 2f) * STAR_SPACING;
        Piece star = garland.AddGroup($"Star {index + 1}", x, Board.SagAt(x, GARLAND_REACH, GARLAND_SAG));
        night.Shows(star.Put(Pictures.Common.Glow, 0, 33).Scaled(1.1f).Tinted(colour).Glowing().IgnoredByFingers());
        star.Put(Bulb).Tinted(Color.Lerp(colour, Color.White, 0.45f)).Glowing();

        Piece lit = star.AddGroup("Lit").Glowing().Hidden();
        lit.Put(Pictures.Common.Glow, 0, 33).Scaled(1.5f).Tinted(colour);
        lit.Put(Bulb).Scaled(1.15f).Tinted(colour);
        star.Pressed().Swings().Sounds(Sounds.ToyMusic.XylophoneKeys[index]).ShowsBriefly(lit);
        return lit;
    }
}
