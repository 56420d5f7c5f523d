using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>Towels to lie on, and to put round wet hair.</summary>
public static class Towels
{
    /// <summary>One in no holder. It is worn like a hat, and so ends the foam of a shampoo.</summary>
    public static Toy Folded(Picture towel) => Toy.Loose(towel, Stuff.Cloth).WornAsHat(wide: 130, higher: 12);

    /// <summary>Adds one that folds up in the hand, and spreads out at a tap if it lies wholly on one patch of floor.</summary>
    public static void Towel(this Stage room, float x, float y)
    {
        Toy towel = room.Toy("Towel", Stuff.Cloth, x, y, look => look.Put(TowelLying).Named("Flat")).Shadowless();
        Piece flat = towel.FirstPicture;
        Piece folded = towel.Look.Put(TowelLying).Scaled(0.5f, 1.2f).Named("Folded").Hidden();

        DraggablePointerTapOnColliderEventHandler spreading = towel.Root.Add<DraggablePointerTapOnColliderEventHandler>();
        spreading.colliderToTest = towel.Root.Thing("Room needed").Unmeasured().GameObject.AddTrigger(Board.Box(0, 0, 140, 10));
        towel.When(spreading.Tapped).Shows(flat).Hides(folded);
        towel.When(spreading.LeftCollider).Shows(folded).Hides(flat);
        towel.When(towel.Events.respawned).Shows(flat).Hides(folded);
    }
}
