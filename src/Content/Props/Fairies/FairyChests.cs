using Content.Pirates;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A walnut that rattles. A touch or a key opens it, and all that lies on the floor floats for as long as its fairy flies.
/// </summary>
public static class FairyChests
{
    private const float MIDDLE = -110; // above its foot
    // Where she flies.
    private const float HIGHEST = 90;
    private const float LOWEST = 560;
    private const float RATTLES = 0.14f; // seconds
    private const float WING_BEAT = 0.09f; // seconds
    private const float TRAIL = 14; // sparkles a second
    private const float LINE_WIDTH = 0.08f;
    private const int ON_THE_WALL = 6000; // behind all that stands

    private static readonly Color _line = Color.Hex(0xfff0a0).WithAlpha(140 / 255f);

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

    private static readonly Puff _end =
        new("Fairy's end", new(Puff1, Puff2, Puff3) { Count = 7, Size = 1.1f, Speed = 1.1f, Seconds = 0.8f, Fan = 90 });

    /// <param name="left">She flies between there …</param>
    /// <param name="right">… and there.</param>
    public static void AddFairyChest(this Stage room, float x, float y, float left, float right)
    {
        Piece walnut = room.Stand("Fairy chest", x, y, shadow: 120);
        Piece open = walnut.Thing("Open");
        Piece shell = walnut.Thing("Shell", 0, MIDDLE);
        Picture[] looks = [Chest1, Chest2, Chest3, Chest4, Chest5];
        Piece[] frames = [.. looks.Select(look => shell.Put(look, 0, -MIDDLE))];
        Piece[] rattling = frames[..2];
        ActionGameObjectAnimator lid = shell.Film(RATTLES, [.. rattling, .. rattling, .. frames]).FromTheStart();
        walnut.Put(ChestFront);

        CorvelleSecondFairyStore magic = walnut.Add<CorvelleSecondFairyStore>();
        magic.chest = lid;
        magic.fairy = room.AddChestFairy(x, y + MIDDLE);
        magic.fairyDust = walnut.Player(Sounds.FairyChest.Spell);
        magic.magicEndPouf = _end.AddTo(walnut.Thing("Puff", 0, MIDDLE));
        Vector2 from = room.Transform.ToWorld(room.Local(left, LOWEST));
        Vector2 to = room.Transform.ToWorld(room.Local(right, HIGHEST));
        magic.minMaxX = new(from.X, to.X);
        magic.minMaxY = new(from.Y, to.Y);

        shell.TouchArea(0, 20, 250, 200).Pressed().Sounds(Sounds.FairyChest.Rattle).Does(lid.Execute);
        open.TouchArea(0, MIDDLE + 20, 250, 200).Pressed() // while she is out
            .Wobbles(walnut).Sounds(Sounds.Tap.Wood).Puffs(Puff.Sparkles, 0, MIDDLE);
        walnut.Keyhole(Board.Box(0, MIDDLE + 20, 250, 200)).Does(lid.Execute);
        BoxCollider2D touch = shell.GameObject.GetRequiredComponent<BoxCollider2D>();
        shell.When(lid.animationExecute).Event.WireSet(() => touch.IsEnabled, false);
        shell.When(lid.animationExecuteEnd).Does(magic.FlyAround).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles);
    }

    private static Transform AddChestFairy(this Stage room, float x, float y)
    {
        Piece fairy = room.Joint("Chest's fairy", x, y);
        Piece body = fairy.Thing("Body").AtDepth(Board.HEIGHT + 20).Glowing(0.6f); // in front of everybody
        fairy.Film(WING_BEAT, body.PutEach(ChestFairy1, ChestFairy2, ChestFairy3, ChestFairy4)).Looping();

        LineRenderer line = fairy.Add<LineRenderer>();
        line.StartWidth = LINE_WIDTH;
        line.EndWidth = LINE_WIDTH;
        line.CornerVertices = 3;
        line.CapVertices = 3;
        line.StartColor = _line;
        line.EndColor = _line;
        line.SortingLayerId = SortingLayers.INTERACTIVE;
        line.SortingOrder = ON_THE_WALL;
        body.Always().Streams(_sparkles, 0, 0, TRAIL);
        body.TouchArea(0, -10, 150, 130).Pressed().Wobbles().SoundsInTurn(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth)
            .Puffs(Puff.Hearts, 0, -40);
        return fairy.Hidden().Transform;
    }
}
