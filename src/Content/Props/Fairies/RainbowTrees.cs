using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>A tree with a crown of each colour, and a chameleon that leaps from one to the other and takes its colour.</summary>
public static class RainbowTrees
{
    private const float LEAPS_FOR = 0.5f; // seconds
    private const float BLINKS = 0.16f; // seconds
    private const float PALER = 0.35f; // than its crown, or nobody would ever find it

    private static readonly Color _awake = Color.Hex(0xffe9a0);

    private static readonly (float X, float Y, int Crown)[] _spots =
    [
        (-150, -214, 0xff9db4), (-84, -372, 0xffd35c), (76, -396, 0x86d07f), (160, -248, 0x86c2f4), (6, -254, 0xbd9df2),
    ];

    /// <summary>In the crowns and the fork, so that none of five hides another's face.</summary>
    private static readonly (float X, float Y)[] _seats = [(-150, -190), (-84, -348), (76, -372), (194, -214), (0, -140)];

    private static readonly Asset<GameObject> _toy = Toy.Template("Chameleon", NewChameleon);

    public static void AddRainbowTree(this Stage room, float x, float y)
    {
        Piece tree = room.Stand("Rainbow tree", x, y, shadow: 80).Layers(RainbowTree).SnowCovers(RainbowTreeSnow);
        tree.TouchArea(0, -90, 110, 180).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -260);

        foreach ((float crownX, float crownY, _) in _spots) tree.Shelf(crownX - 70, crownX + 70, crownY + 10);
        (float homeX, float homeY, _) = _spots[^1];
        Piece chameleon = tree.Put(Chameleon1, homeX, homeY).Named("Chameleon").Tinted(_awake);
        int front = chameleon.Renderer.SortingOrder + 1;
        ActionSpriteAnimator body = chameleon.Blinks(Chameleon3, Chameleon2, Chameleon1);
        Piece eye = chameleon.Put(ChameleonEye1, 37, -44);
        Piece tongue = chameleon.Put(ChameleonTongue3, 62, -34);
        eye.Renderer.SortingOrder = front;
        tongue.Renderer.SortingOrder = front;

        chameleon.AddMouth(40, -34, width: 150, height: 90).WithoutPreview().Entered.Flashes(tongue, 0.4f);

        CorvelleSecondChamelionMovement habits = chameleon.Add<CorvelleSecondChamelionMovement>();
        habits.BaseColor = _awake;
        habits.Colors = [.. _spots.Select(spot => Color.Lerp(Color.Hex(spot.Crown), Color.White, PALER))];
        habits.TransformPositions = [.. _spots.Select(spot =>
            Motions.Slide(chameleon, Board.Offset(spot.X - homeX, spot.Y - homeY), LEAPS_FOR, EaseType.EaseInOut))];
        habits.SpriteAnimator = body;
        habits.EyeSpriteAnimator = eye.Blinks(ChameleonEye2, ChameleonEye3, ChameleonEye1);

        Moment leap = chameleon.TouchArea(0, -40, 140, 100).Pressed().Sounds(Sounds.Tap.Boing).Does(habits.MoveToNewPosition);
        leap.Event.WireCall(() => body.Display(0, 1));
        leap.After(LEAPS_FOR).Does(habits.LerpColor).Puffs(Puff.Leaves, 0, -20).Flashes(tongue, 0.4f).Sounds(Sounds.Food.Slurp);

        chameleon.ComesAlong(_toy);

        foreach ((float seatX, float seatY) in _seats)
            new Holder(tree.Thing("Seat", seatX, seatY), Board.Box(0, -50, 180, 140), Tags.Sitting).Choosy().Sounding(Sounds.Handle.Sit);
    }

    private static Toy NewChameleon()
    {
        Piece tongue = null!;
        var chameleon = new Toy("Chameleon", Stuff.Plush, look =>
        {
            look.Put(Chameleon1).Tinted(_awake);
            look.Put(ChameleonEye1, 37, -44);
            tongue = look.Put(ChameleonTongue3, 62, -34).Unmeasured();
        });
        chameleon.Says(Sounds.Food.Slurp).Sits().Tapped.Hops(height: 20).Flashes(tongue, 0.4f);
        return chameleon;
    }

    /// <summary>It rests at the last picture.</summary>
    private static ActionSpriteAnimator Blinks(this Piece picture, params Picture[] frames)
    {
        ActionSpriteAnimator film = picture.Film(BLINKS, frames).FromTheStart();
        film.currentIndex = frames.Length - 1;
        return film;
    }
}
