using Content.Beauty;
using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>Towels to lie on, to rub somebody dry with, and to wear round wet hair.</summary>
public static class Towels
{
    // Folded towels, which hang open on a hook.
    public static readonly ToyKind Coral = Folded(Pictures.Bathroom.TowelFoldedCoral, Pictures.Bathroom.TowelHangingCoral);
    public static readonly ToyKind Blue = Folded(Pictures.Bathroom.TowelFoldedSea, Pictures.Bathroom.TowelHangingSea);
    public static readonly ToyKind Yellow = Folded(Pictures.Bathroom.TowelFoldedSun, Pictures.Bathroom.TowelHangingSun);
    public static readonly ToyKind Pink = Folded(TowelLying, TowelHanging) with { Height = 29 };

    /// <summary>
    /// A towel to lie on. It folds up when it is picked up, and a tap spreads it out again if the surface below has room for all of it.
    /// </summary>
    public static readonly ToyKind Spread = new(TowelLying, Stuff.Cloth) { Name = "Towel", SetUp = FoldsWhenPickedUp };

    /// <summary>Makes a kind of towel that is always rolled up.</summary>
    public static ToyKind Rolled(Picture look) => new(look, Stuff.Cloth) { SetUp = towel => towel.Dries() };

    /// <summary>Makes a kind of towel that is folded, and hangs open on a hook.</summary>
    /// <param name="look">The folded towel.</param>
    /// <param name="hanging">The open towel on a hook.</param>
    private static ToyKind Folded(Picture look, Picture hanging) => new(look, Stuff.Cloth)
    {
        SetUp = towel =>
        {
            float scale = towel.Scale; // the height of the kind changes how large the folded towel is, and so the open one
            Piece open = towel.Look.AddPivot("Hanging");

            // The middles of both pictures are at the same point.
            open.Put(hanging).Scaled(scale).MovedTo(towel.Outline.Center - scale * hanging.DrawnArea.Center);
            towel.Dries().ShowsPoseIn(open, Tags.Hook);
        },
    };

    /// <summary>
    /// Lets people be rubbed dry with a towel. It can also be worn round the hair, where it ends the foam of a shampoo, as a hat does.
    /// </summary>
    private static Toy Dries(this Toy towel) => towel.WornAsHat(width: 130, higher: 12).RubsDry();

    /// <summary>Lets a towel change between lying flat and being folded. Both are the same picture, in another shape.</summary>
    private static void FoldsWhenPickedUp(Toy towel)
    {
        const float FLAT_WIDTH = 140; // pixels

        Piece flat = towel.Shadowless().FirstPicture.Named("Flat");
        Piece folded = towel.Look.Put(TowelLying).Scaled(0.5f, 1.2f).Named("Folded").Hidden(); // half as wide, and a little thicker

        // This component tells whether all of the room that the open towel needs is on the surface below.
        DraggablePointerTapOnColliderEventHandler spreading = towel.Root.Add<DraggablePointerTapOnColliderEventHandler>();
        spreading.colliderToTest = towel.Root.AddGroup("Room needed").IgnoredByFingers()
            .GameObject.AddTrigger(Board.Box(0, 0, FLAT_WIDTH, height: 10));
        Moment tappedWithRoom = towel.When(spreading.Tapped);
        Moment pickedUp = towel.When(spreading.LeftCollider);
        Moment cameBack = towel.When(towel.Events.respawned);
        tappedWithRoom.Shows(flat).Hides(folded);
        pickedUp.Shows(folded).Hides(flat);
        cameBack.Shows(flat).Hides(folded);
    }
}
