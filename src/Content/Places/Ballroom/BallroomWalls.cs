using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The stairs, the windows, and what hangs on the walls and from the ceiling.</summary>
internal static class BallroomWalls
{
    private const float SILL = 410;
    private const int STEPS = 8;

    public static void AddBallroomWindows(this Backdrop scenery, params ReadOnlySpan<float> places)
    {
        foreach (float x in places)
        {
            scenery.WindowView(Window, x, SILL).Pane(WindowFrame);
            scenery.Thing("Curtains", x, SILL).Layers(Curtains).Knocks(Sounds.Tap.Rustle);
        }
    }

    public static void AddBallroomCurtains(this Stage room, params ReadOnlySpan<float> places)
    {
        foreach (float x in places) room.Thing("Drapes", x, SILL).Curtains(CurtainsClosed, 118, -340, height: 360);
    }

    public static void AddBallroomWalls(this Stage room, float stairs, float chandelier)
    {
        room.AddStairs(stairs, 612);
        room.AddChandelier(chandelier);
        room.Thing("Portrait", 2540, 150).Layers(Portrait)
            .Pressed().Swings(degrees: 5).SoundsInTurn(Sounds.Animal.Cat, Sounds.Animal.Purr, Sounds.Ball.Fanfare);
    }

    /// <summary>Whoever climbs them plays a scale.</summary>
    private static void AddStairs(this Stage room, float x, float y)
    {
        Piece stairs = room.Stand("Staircase", x, y, shadow: 240).Layers(Staircase);
        stairs.TouchArea(0, -70, 400, 140).Pressed().SoundsInTurn(Sounds.Play.PianoKeys).Puffs(Puff.Notes, 0, -100);

        // Each by itself, or the next would be a shelf over people's heads.
        Surface[] steps = [.. Enumerable.Range(0, STEPS).Select(step => room.Thing("Step", x, y - 176 + 22 * step).AtDepth(y + 1 + step)
            .Shelf(-125 - 9 * step, 125 + 9 * step, 0).MadeOf(Grounds.Carpet))];
        steps[5].Take(NewGlassSlipper(), 26);
        room.Thing("Banisters", x, y).AtDepth(y + 1 + STEPS).Layers(StaircaseRail);
    }

    /// <summary>It fits a left foot. Whoever puts it on hears a fanfare.</summary>
    private static Toy NewGlassSlipper()
    {
        const float ON_A_FOOT = 0.64f; // of its size
        const float TO_THE_TOES = 7; // pixels

        SocketTag? foot = Figure.Shoe(Side.Left);
        Toy slipper = Toy.Loose(GlassSlipper, Stuff.Glass).Says(Sounds.Tap.Glass);
        slipper.Tapped.Puffs(Puff.Sparkles);
        slipper.ComesInto(foot).Sounds(Sounds.Ball.Fanfare).Puffs(Puff.Confetti, 0, -160).Puffs(Puff.Sparkles, 0, -20);
        return slipper.WornAt(foot, ON_A_FOOT, Board.Offset(TO_THE_TOES, 0));
    }

    private static void AddChandelier(this Stage room, float x)
    {
        Piece chandelier = room.Thing("Chandelier", x);
        Piece glow = chandelier.Thing("Glow", 0, 44).Unmeasured().Glowing().Layers(ChandelierGlow).Lamplight(reach: 7);
        Switch lit = chandelier.Toggle(ChandelierOff, ChandelierOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true).Shows(glow)
            .Shows(room.RoomLight(0.5f));
        chandelier.AtNight().TurnedOn.Does(lit.OnlyChanges().Execute);
        lit.TurnedOn.Puffs(Puff.Sparkles, 0, 120);
    }
}
