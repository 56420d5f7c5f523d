using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>Towels to lie on, and to put round wet hair.</summary>
public static class Towels
{
    // Folded. They are worn like a hat, and so end the foam of a shampoo.
    public static readonly ToyKind Coral = new(Pictures.Bathroom.TowelFoldedCoral, Stuff.Cloth)
    {
        Powers = toy => toy.WornAsHat(wide: 130, higher: 12),
    };
    public static readonly ToyKind Blue = Coral with { Look = Pictures.Bathroom.TowelFoldedSea };
    public static readonly ToyKind Yellow = Coral with { Look = Pictures.Bathroom.TowelFoldedSun };

    /// <summary>It folds up in the hand, and spreads out at a tap if it lies wholly on one patch of floor.</summary>
    public static readonly ToyKind Spread = new(TowelLying, Stuff.Cloth) { Name = "Towel", Powers = Folds };

    private static void Folds(Toy towel)
    {
        Piece flat = towel.Shadowless().FirstPicture.Named("Flat");
        Piece folded = towel.Look.Put(TowelLying).Scaled(0.5f, 1.2f).Named("Folded").Hidden();

        DraggablePointerTapOnColliderEventHandler spreading = towel.Root.Add<DraggablePointerTapOnColliderEventHandler>();
        spreading.colliderToTest = towel.Root.Thing("Room needed").Unmeasured().GameObject.AddTrigger(Board.Box(0, 0, 140, 10));
        towel.When(spreading.Tapped).Shows(flat).Hides(folded);
        towel.When(spreading.LeftCollider).Shows(folded).Hides(flat);
        towel.When(towel.Events.respawned).Shows(flat).Hides(folded);
    }
}
