using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The stairs, the windows, and what hangs on the walls and from the ceiling.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their furniture.</remarks>
internal static class BallroomWalls
{
    private const float SILL_Y = 410;
    private const int STEPS = 8;

    /// <summary>Adds the windows, with curtains at their sides that only rustle.</summary>
    public static void AddBallroomWindows(this Backdrop scenery, params ReadOnlySpan<float> windowXs)
    {
        foreach (float x in windowXs)
        {
            scenery.AddWindowView(Window, x, SILL_Y).WithWindowFrame(WindowFrame);
            scenery.AddGroup("Curtains", x, SILL_Y).Layers(Curtains).WobblesWhenTapped(Sounds.Tap.Rustle);
        }
    }

    /// <summary>Adds drapes in front of the windows, which a finger draws and opens.</summary>
    public static void AddBallroomDrapes(this Stage room, params ReadOnlySpan<float> windowXs)
    {
        foreach (float x in windowXs) room.AddGroup("Drapes", x, SILL_Y).AddDrawnCurtains(CurtainsClosed, aside: 118, y: -340, height: 360);
    }

    public static void AddBallroomWalls(this Stage room, float stairsX, float chandelierX)
    {
        room.AddStairs(stairsX, 612);
        room.AddChandelier(chandelierX);
        room.AddGroup("Portrait", 2540, 150).Layers(Portrait)
            .Pressed().Swings(degrees: 5).PlaysNextSound(Sounds.Animal.Cat, Sounds.Animal.Purr, Sounds.Ballroom.Fanfare);
    }

    /// <summary>Adds the stairs. Each touch plays the next note of a scale, and a glass slipper lies on one of the steps.</summary>
    private static void AddStairs(this Stage room, float x, float y)
    {
        // The uppermost step, and how far each further one is below the step above it, and wider.
        const float TOP_STEP_Y = -176;
        const float TOP_STEP_HALF_WIDTH = 125;
        const float STEP_HEIGHT = 22;
        const float STEP_WIDENING = 9; // on either side

        Piece stairs = room.AddFurniture("Staircase", x, y, shadowRadius: 240).Layers(Staircase);
        stairs.TouchArea(0, -70, width: 400, height: 140).Pressed().PlaysNextSound(Sounds.ToyMusic.PianoKeys).Puffs(Puff.Notes, 0, -100);

        // Each step is a group of its own. If the stairs held them all, the next step would count as a shelf over the heads of people on a
        // step, and nobody could stand there.
        var steps = new Surface[STEPS]; // from the top down
        for (int i = 0; i < STEPS; i++)
        {
            float halfWidth = TOP_STEP_HALF_WIDTH + STEP_WIDENING * i;
            float inFrontOfStepAbove = y + 1 + i;
            steps[i] = room.AddGroup("Step", x, y + TOP_STEP_Y + STEP_HEIGHT * i).DrawnAsIfAtY(inFrontOfStepAbove)
                .AddShelf(left: -halfWidth, right: halfWidth, y: 0).MadeOf(Grounds.Carpet);
        }
        Surface slippersStep = steps[^3]; // the third from below
        slippersStep.AddToy(NewGlassSlipper(), 26);

        // The banisters are in front of the steps and of people on them.
        room.AddGroup("Banisters", x, y).DrawnAsIfAtY(y + 1 + STEPS).Layers(StaircaseRail);
    }

    /// <summary>Makes a slipper for a left foot. A fanfare sounds when somebody puts it on.</summary>
    private static Toy NewGlassSlipper()
    {
        const float WORN_SCALE = 0.64f; // on a foot, the slipper is smaller than on the stairs
        const float WORN_X = 7; // towards the toes

        SocketTag leftFoot = Figure.ShoeTag(Side.Left)!;
        Toy slipper = Toy.FromPicture(GlassSlipper, Stuff.Glass).SoundsWhenTapped(Sounds.Tap.Glass);
        slipper.Tapped.Puffs(Puff.Sparkles);
        slipper.ComesInto(leftFoot).Sounds(Sounds.Ballroom.Fanfare).Puffs(Puff.Confetti, 0, -160).Puffs(Puff.Sparkles, 0, -20);
        return slipper.WornAt(leftFoot, WORN_SCALE, Board.Offset(WORN_X, 0));
    }

    /// <summary>Adds a chandelier that a touch turns on and off. Its light makes the whole room brighter.</summary>
    private static void AddChandelier(this Stage room, float x)
    {
        Piece chandelier = room.AddGroup("Chandelier", x);
        Piece glow = chandelier.AddGroup("Glow", 0, 44).IgnoredByFingers().Glowing().Layers(ChandelierGlow)
            .ActsAsLamplight(reachInUnits: 7);
        Switch lit = chandelier.AddToggle(ChandelierOff, ChandelierOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true).Shows(glow)
            .Shows(room.AddRoomLight(amount: 0.5f));

        // When night falls, the chandelier goes on, unless it is on already.
        Switch night = chandelier.AtNight();
        Action turnOnIfOff = lit.AddIdempotentAction().Execute;
        night.TurnedOn.Does(turnOnIfOff);
        lit.TurnedOn.Puffs(Puff.Sparkles, 0, 120);
    }
}
