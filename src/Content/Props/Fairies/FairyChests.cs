using Content.Pirates;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A walnut that a touch or a key opens. A fairy comes out of it and flies through the room. As long as she flies, everything that lies on
/// the floor floats in the air.
/// </summary>
public static class FairyChests
{
    // Pixels from the foot of the walnut.
    private const float MIDDLE_Y = -110;
    private const float TOUCH_Y = MIDDLE_Y + 20; // the middle of the area that takes touches and keys

    private const float TOUCH_WIDTH = 250;
    private const float TOUCH_HEIGHT = 200;

    // How high and how low the fairy flies, in pixels from the top of the room.
    private const float HIGHEST_Y = 90;
    private const float LOWEST_Y = 560;

    // The sorting order of the line behind the fairy: in front of all that hangs on the wall, and behind all that stands on the floor.
    private const int TRACE_ORDER = 6000;

    private static readonly Color _traceColor = Color.Hex(0xfff0a0).WithAlpha(140 / 255f);

    private static readonly Puff _sparkles = new("Fairy's sparkles", new(Sparkle1, Sparkle2, Sparkle3)
    {
        Count = 2,
        Size = 0.3f,
        Speed = 0.4f,
        Gravity = 0.08f,
        Seconds = 1.2f,
        SpreadDegrees = 180,
        SpinDegreesPerSecond = 60,
    });

    /// <summary>The cloud that is seen when the fairy is back in her walnut.</summary>
    private static readonly Puff _cloud =
        new("Fairy's end", new(Puff1, Puff2, Puff3) { Count = 7, Size = 1.1f, Speed = 1.1f, Seconds = 0.8f, SpreadDegrees = 90 });

    /// <summary>Adds the walnut, with its foot at this position, and the fairy in it.</summary>
    /// <param name="left">The left end of the part of the room in which the fairy flies.</param>
    /// <param name="right">The right end of that part.</param>
    public static void AddFairyChest(this Stage room, float x, float y, float left, float right)
    {
        Piece walnut = room.AddFurniture("Fairy chest", x, y, shadowRadius: 120);
        Piece openWalnut = walnut.AddGroup("Open"); // is behind the shell, and takes touches only while the shell takes none
        Piece shell = walnut.AddGroup("Shell", 0, MIDDLE_Y);
        ActionGameObjectAnimator opening = shell.AddOpening();
        walnut.Put(ChestFront);

        CorvelleSecondFairyStore magic = walnut.Add<CorvelleSecondFairyStore>(); // lets the fairy fly, and the things float
        magic.chest = opening;
        magic.fairy = room.AddFairy(x, y + MIDDLE_Y);
        magic.fairyDust = walnut.AddSoundPlayer(Sounds.FairyChest.Spell);
        magic.magicEndPouf = _cloud.AddTo(walnut.AddGroup("Puff", 0, MIDDLE_Y));
        Vector2 lowerLeft = room.Transform.ToWorld(room.ToLocalUnits(left, LOWEST_Y));
        Vector2 upperRight = room.Transform.ToWorld(room.ToLocalUnits(right, HIGHEST_Y));
        magic.minMaxX = new(lowerLeft.X, upperRight.X);
        magic.minMaxY = new(lowerLeft.Y, upperRight.Y);
        walnut.AnswersTouches(shell, openWalnut, opening, magic);
    }

    /// <summary>Lets a touch or a key open the shell. The fairy flies out as soon as it is open.</summary>
    private static void AnswersTouches(
        this Piece walnut, Piece shell, Piece openWalnut, ActionGameObjectAnimator opening, CorvelleSecondFairyStore magic)
    {
        shell.TouchArea(0, TOUCH_Y - MIDDLE_Y, TOUCH_WIDTH, TOUCH_HEIGHT)
            .Pressed().Sounds(Sounds.FairyChest.Rattle).Does(opening.Execute);
        openWalnut.TouchArea(0, TOUCH_Y, TOUCH_WIDTH, TOUCH_HEIGHT)
            .Pressed().Wobbles(walnut).Sounds(Sounds.Tap.Wood).Puffs(Puff.Sparkles, 0, MIDDLE_Y);
        walnut.Keyhole(Board.Box(0, TOUCH_Y, TOUCH_WIDTH, TOUCH_HEIGHT)).Does(opening.Execute);

        // The shell takes no more touches until the fairy is back. Then the component switches its touch area on again.
        BoxCollider2D shellTouch = shell.GameObject.GetRequiredComponent<BoxCollider2D>();
        shell.When(opening.animationExecute).Event.WireSet(() => shellTouch.IsEnabled, false);
        shell.When(opening.animationExecuteEnd).Does(magic.FlyAround).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
    }

    /// <summary>Adds the pictures of the shell, and the film in which it rattles twice and then opens.</summary>
    private static ActionGameObjectAnimator AddOpening(this Piece shell)
    {
        Piece[] frames = [AddFrame(Chest1), AddFrame(Chest2), AddFrame(Chest3), AddFrame(Chest4), AddFrame(Chest5)];
        Piece[] rattle = [frames[0], frames[1]];
        return shell.AddPartAnimation(secondsEach: 0.14f, [.. rattle, .. rattle, .. frames]).FromTheStart();

        Piece AddFrame(Picture look) => shell.Put(look, 0, -MIDDLE_Y); // these pictures have their pivot at the walnut's foot
    }

    /// <summary>Adds the fairy, hidden in the walnut, and the line that shows her way.</summary>
    private static Transform AddFairy(this Stage room, float x, float y)
    {
        Piece fairy = room.AddPivot("Chest's fairy", x, y);
        Piece body = fairy.AddGroup("Body").DrawnAsIfAtY(Board.HEIGHT + 20).Glowing(amount: 0.6f); // in front of everybody
        fairy.AddPartAnimation(secondsEach: 0.09f, body.PutEach(ChestFairy1, ChestFairy2, ChestFairy3, ChestFairy4)).Looping();
        fairy.AddFlightLine();
        body.Always().Streams(_sparkles, perSecond: 14);
        body.TouchArea(0, -10, width: 150, height: 130).Pressed().Wobbles()
            .PlaysNextSound(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth).Puffs(Puff.Hearts, 0, -40);
        return fairy.Hidden().Transform;
    }

    /// <summary>Adds the line along which the fairy flies. Its points are set anew for each flight.</summary>
    private static void AddFlightLine(this Piece fairy)
    {
        const float WIDTH = 0.08f; // units

        LineRenderer trace = fairy.Add<LineRenderer>();
        trace.StartWidth = WIDTH;
        trace.EndWidth = WIDTH;
        trace.CornerVertices = 3; // rounds its corners
        trace.CapVertices = 3; // rounds its ends
        trace.StartColor = _traceColor;
        trace.EndColor = _traceColor;
        trace.SortingLayerId = SortingLayers.INTERACTIVE;
        trace.SortingOrder = TRACE_ORDER;
    }
}
