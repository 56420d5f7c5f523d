using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>
/// A tree with five crowns, each of another colour. At a touch, a chameleon in it leaps to another crown and takes its colour. Whoever
/// pulls at the chameleon gets another one, which is a toy.
/// </summary>
public static class RainbowTrees
{
    private const float LEAP_SECONDS = CorvelleSecondChamelionMovement.LEAP_SECONDS;
    private const float LANDING_FRAME_SECONDS = 0.16f;
    private const float TONGUE_SECONDS = 0.4f; // for which the chameleon puts out its tongue
    private const float PALENESS = 0.35f; // how much white is in the chameleon's colour, so that it can be seen before its crown

    // Where the chameleon's eye and tongue are, in pixels from its feet.
    private const float EYE_X = 37;
    private const float EYE_Y = -44;
    private const float TONGUE_X = 62;
    private const float TONGUE_Y = -34;

    private static readonly Color _firstColor = Color.Hex(0xffe9a0);

    /// <summary>The middle of the crown in which the chameleon sits at first, in pixels from the tree's foot.</summary>
    private static readonly (float X, float Y) _home = (6, -254);

    /// <summary>The middle of each crown, in pixels from the tree's foot, and its colour.</summary>
    private static readonly (float X, float Y, int Color)[] _crowns =
    [
        (-150, -214, 0xff9db4), (-84, -372, 0xffd35c), (76, -396, 0x86d07f), (160, -248, 0x86c2f4), (_home.X, _home.Y, 0xbd9df2),
    ];

    /// <summary>Seats in the crowns and in the fork of the tree, so far apart that nobody hides another's face.</summary>
    private static readonly (float X, float Y)[] _seats = [(-150, -190), (-84, -348), (76, -372), (194, -214), (0, -140)];

    private static readonly Asset<GameObject> _toy = Toy.Template("Chameleon", NewToy);

    /// <summary>Adds the tree, with its foot at this position.</summary>
    public static void AddRainbowTree(this Stage room, float x, float y)
    {
        Piece tree = room.AddFurniture("Rainbow tree", x, y, shadowRadius: 80).Layers(RainbowTree).SnowCovers(RainbowTreeSnow);
        tree.TouchArea(0, -90, width: 110, height: 180).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -260);
        foreach ((float crownX, float crownY, _) in _crowns) tree.AddShelf(left: crownX - 70, right: crownX + 70, crownY + 10);
        tree.AddChameleon();
        foreach ((float seatX, float seatY) in _seats) tree.AddSeatInCrown(seatX, seatY);
    }

    /// <summary>Adds a seat that notices people in a lower box than other seats do, because the crowns are close together.</summary>
    private static void AddSeatInCrown(this Piece tree, float x, float y)
    {
        Rect box = Board.Box(0, -50, width: 180, height: 140);
        Holder seat = new(tree.AddGroup("Seat", x, y), box, Tags.Sitting);
        seat.RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);
    }

    /// <summary>Adds the chameleon, which leaps to another crown at each touch.</summary>
    private static void AddChameleon(this Piece tree)
    {
        Piece chameleon = tree.Put(Chameleon1, _home.X, _home.Y).Named("Chameleon").Tinted(_firstColor);
        int faceOrder = chameleon.Renderer.SortingOrder + 1; // in front of its body, and still behind the seats, which are added later
        ActionSpriteAnimator body = chameleon.AddLanding(Chameleon3, Chameleon2, Chameleon1); // leaps, crouches, and sits
        Piece eye = chameleon.Put(ChameleonEye1, EYE_X, EYE_Y);
        Piece tongue = chameleon.Put(ChameleonTongue3, TONGUE_X, TONGUE_Y);
        eye.Renderer.SortingOrder = faceOrder;
        tongue.Renderer.SortingOrder = faceOrder;
        chameleon.AddMouth(40, -34, width: 150, height: 90).WithoutPreview().HeldOver.ShowsBriefly(tongue, TONGUE_SECONDS);

        CorvelleSecondChamelionMovement habits = chameleon.Add<CorvelleSecondChamelionMovement>();
        habits.BaseColor = _firstColor;
        habits.Colors = [.. _crowns.Select(crown => Color.Lerp(Color.Hex(crown.Color), Color.White, PALENESS))];
        habits.TransformPositions = new ActionTransform[_crowns.Length];
        for (int i = 0; i < _crowns.Length; i++)
        {
            Vector2 way = Board.Offset(_crowns[i].X - _home.X, _crowns[i].Y - _home.Y);
            habits.TransformPositions[i] = Motions.Slide(chameleon, way, LEAP_SECONDS, EaseType.EaseInOut);
        }

        // The component plays both of these after each leap.
        habits.SpriteAnimator = body;
        habits.EyeSpriteAnimator = eye.AddLanding(ChameleonEye2, ChameleonEye3, ChameleonEye1); // looks up, down, and ahead

        Moment leaps = chameleon.TouchArea(0, -40, width: 140, height: 100).Pressed();
        leaps.Sounds(Sounds.Tap.Boing).Does(habits.MoveToNewPosition);
        leaps.Event.WireCall(() => body.Display(newIndex: 0, newDirection: 1)); // the picture of a leap

        // The component has no event for the landing, and leaves the change of colour to content.
        Moment lands = leaps.After(LEAP_SECONDS);
        lands.Does(habits.LerpColor).Puffs(Puff.Leaves, 0, -20).ShowsBriefly(tongue, TONGUE_SECONDS).Sounds(Sounds.Food.Slurp);
        chameleon.CanBePulledOut(_toy);
    }

    /// <summary>Makes the toy chameleon, which hops and puts out its tongue at a tap.</summary>
    private static Toy NewToy()
    {
        Piece tongue = null!; // set by the function below, which the constructor of the toy calls
        var chameleon = new Toy("Chameleon", Stuff.Plush, look =>
        {
            look.Put(Chameleon1).Tinted(_firstColor);
            look.Put(ChameleonEye1, EYE_X, EYE_Y);
            tongue = look.Put(ChameleonTongue3, TONGUE_X, TONGUE_Y).IgnoredByFingers();
        });
        chameleon.SoundsWhenTapped(Sounds.Food.Slurp).Sits().Tapped.Hops(height: 20).ShowsBriefly(tongue, TONGUE_SECONDS);
        return chameleon;
    }

    /// <summary>Adds the animation that a part of the chameleon plays when it lands.</summary>
    /// <param name="frames">Its pictures. The last one is shown at rest.</param>
    private static ActionSpriteAnimator AddLanding(this Piece picture, params Picture[] frames)
    {
        ActionSpriteAnimator film = picture.AddFrameAnimation(LANDING_FRAME_SECONDS, frames).FromTheStart();
        film.currentIndex = frames.Length - 1;
        return film;
    }
}
