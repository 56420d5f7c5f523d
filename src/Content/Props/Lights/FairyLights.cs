using static Content.Pictures.Playroom;

namespace Content.Lights;

/// <summary>A pull on the cord lights the stars one by one up the scale, and puts them out again on the way down.</summary>
public static class FairyLights
{
    private const float BULB_EVERY = 76;
    private const float GARLAND_REACH = 270;
    private const float GARLAND_SAG = 48;
    private const float STEP_SECONDS = 0.22f;

    public static void AddFairyLights(this Stage room, float x, float y)
    {
        Piece lights = room.Thing("Fairy lights", x, y).Layers(Garland);
        EventSequencer show = lights.Add<EventSequencer>();
        show.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;

        Switch night = lights.AtNight();
        Piece[] stars = [.. Palette.Rainbow.Select((colour, index) => lights.AddStar(index, colour, night))];
        foreach ((int index, Piece star) in stars.Index()) Step(index).Shows(star).Wobbles(star);
        foreach ((int index, Piece star) in stars.Index().Reverse()) Step(index).Hides(star);

        Piece cord = lights.Put(PullCord, -GARLAND_REACH, 0);
        cord.Pulled().Swings().Sounds(Sounds.Switch.Lever).Does(show.RewindAndPlay);
        night.TurnedOn.Does(show.RewindAndPlay);

        Moment Step(int note) => lights.When(show.AddStep(endDelay: STEP_SECONDS))
            .Sounds(Sounds.Play.XylophoneKeys[note], volume: 0.6f);
    }

    /// <summary>It glimmers all night, and shines when it is played.</summary>
    /// <returns>What is seen of it while it shines.</returns>
    private static Piece AddStar(this Piece garland, int index, Color colour, Switch night)
    {
        float x = (index - (Palette.Rainbow.Count - 1) / 2f) * BULB_EVERY;
        Piece star = garland.Thing($"Star {index + 1}", x, Board.Droop(x, GARLAND_REACH, GARLAND_SAG));
        night.Shows(star.Put(Pictures.Common.Glow, 0, 33).Scaled(1.1f).Tinted(colour).Glowing().IgnoredByFingers());
        star.Put(Bulb).Tinted(Color.Lerp(colour, Color.White, 0.45f)).Glowing();

        Piece lit = star.Thing("Lit").Glowing().Hidden();
        lit.Put(Pictures.Common.Glow, 0, 33).Scaled(1.5f).Tinted(colour);
        lit.Put(Bulb).Scaled(1.15f).Tinted(colour);
        star.Pressed().Swings().Sounds(Sounds.Play.XylophoneKeys[index]).Flashes(lit);
        return lit;
    }
}
