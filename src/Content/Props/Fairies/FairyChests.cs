using Content.Pirates;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A walnut that a touch or a key opens. A fairy comes out and flies through the room, and for as long as she flies, all that lies on
/// the floor floats.
/// </summary>
public static class FairyChests
{
    private const float MIDDLE_Y = -110; // pixels from the foot of the walnut up to its middle

    // How high and how low the fairy flies, in pixels from the top of the room.
    private const float HIGHEST_Y = 90;
    private const float LOWEST_Y = 560;

    private const int TRACE_ORDER = 6000; // the sorting order of her trace: on the wall, behind all that stands

    private static readonly Color _traceColor = Color.Hex(0xfff0a0).WithAlpha(140 / 255f);

    private static readonly Puff _sparkles = new("Fairy's sparkles", new(Sparkle1, Sparkle2, Sparkle3)
    {
        Count = 2,
        Size = 0.3f,
        Speed = 0.4f,
        Gravity = 0.08f,
        Seconds = 1.2f,
        Fan = 180,
        Spin = 60,
    });

    private static readonly Puff _cloud =
        new("Fairy's end", new(Puff1, Puff2, Puff3) { Count = 7, Size = 1.1f, Speed = 1.1f, Seconds = 0.8f, Fan = 90 });

    /// <param name="left">The left end of the part of the room in which the fairy flies.</param>
    /// <param name="right">The right end of that part.</param>
    public static void AddFairyChest(this Stage room, float x, float y, float left, float right)
    {
        Piece walnut = room.Stand("Fairy chest", x, y, shadow: 120);
        Piece openWalnut = walnut.Thing("Open"); // takes the touches while the fairy is out
        Piece shell = walnut.Thing("Shell", 0, MIDDLE_Y);
        ActionGameObjectAnimator opening = shell.AddOpening();
        walnut.Put(ChestFront);

        CorvelleSecondFairyStore magic = walnut.Add<CorvelleSecondFairyStore>();
        magic.chest = opening;
        magic.fairy = room.AddFairy(x, y + MIDDLE_Y);
        magic.fairyDust = walnut.Player(Sounds.FairyChest.Spell);
        magic.magicEndPouf = _cloud.AddTo(walnut.Thing("Puff", 0, MIDDLE_Y));
        Vector2 lowerLeft = room.Transform.ToWorld(room.Local(left, LOWEST_Y));
        Vector2 upperRight = room.Transform.ToWorld(room.Local(right, HIGHEST_Y));
        magic.minMaxX = new(lowerLeft.X, upperRight.X);
        magic.minMaxY = new(lowerLeft.Y, upperRight.Y);

        shell.TouchArea(0, 20, width: 250, height: 200).Pressed().Sounds(Sounds.FairyChest.Rattle).Does(opening.Execute);
        openWalnut.TouchArea(0, MIDDLE_Y + 20, width: 250, height: 200)
            .Pressed().Wobbles(walnut).Sounds(Sounds.Tap.Wood).Puffs(Puff.Sparkles, 0, MIDDLE_Y);
        walnut.Keyhole(Board.Box(0, MIDDLE_Y + 20, width: 250, height: 200)).Does(opening.Execute);
        BoxCollider2D shellTouch = shell.GameObject.GetRequiredComponent<BoxCollider2D>();
        shell.When(opening.animationExecute).Event.WireSet(() => shellTouch.IsEnabled, false);
        shell.When(opening.animationExecuteEnd).Does(magic.FlyAround).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
    }

    /// <summary>Adds the shell, and the film in which it rattles twice and then opens.</summary>
    private static ActionGameObjectAnimator AddOpening(this Piece shell)
    {
        Piece[] frames = [AddFrame(Chest1), AddFrame(Chest2), AddFrame(Chest3), AddFrame(Chest4), AddFrame(Chest5)];
        Piece[] rattle = [frames[0], frames[1]];
        return shell.Film(secondsEach: 0.14f, [.. rattle, .. rattle, .. frames]).FromTheStart();

        Piece AddFrame(Picture look) => shell.Put(look, 0, -MIDDLE_Y);
    }

    /// <summary>Adds the fairy, hidden in the walnut, and the line that traces her flight.</summary>
    private static Transform AddFairy(this Stage room, float x, float y)
    {
        Piece fairy = room.Joint("Chest's fairy", x, y);
        Piece body = fairy.Thing("Body").AtDepth(Board.HEIGHT + 20).Glowing(0.6f); // in front of everybody
        fairy.Film(secondsEach: 0.09f, body.PutEach(ChestFairy1, ChestFairy2, ChestFairy3, ChestFairy4)).Looping();
        fairy.AddTrace();
        body.Always().Streams(_sparkles, perSecond: 14);
        body.TouchArea(0, -10, width: 150, height: 130).Pressed().Wobbles()
            .SoundsInTurn(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth).Puffs(Puff.Hearts, 0, -40);
        return fairy.Hidden().Transform;
    }

    private static void AddTrace(this Piece fairy)
    {
        const float WIDTH = 0.08f; // units

        LineRenderer trace = fairy.Add<LineRenderer>();
        trace.StartWidth = WIDTH;
        trace.EndWidth = WIDTH;
        trace.CornerVertices = 3;
        trace.CapVertices = 3;
        trace.StartColor = _traceColor;
        trace.EndColor = _traceColor;
        trace.SortingLayerId = SortingLayers.INTERACTIVE;
        trace.SortingOrder = TRACE_ORDER;
    }
}
