using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Kitchen;

namespace Content.Ways;

/// <summary>A little lift between two hatches. Crockery and the teddy ride along even while they are only held over it.</summary>
public static class DumbWaiters
{
    private const float LOWER_HATCH = -150;
    private const float UPPER_HATCH = -388;
    private const float RIDE_SECONDS = 2.2f;
    private const float ARRIVES_AFTER = RIDE_SECONDS / 2;

    private static readonly Asset<KeyTag> _passengers = Tags.DefineKind("Passenger");

    public static void AddDumbWaiter(this Stage room, float x)
    {
        Piece lift = room.Thing("Dumb waiter", x, Board.FLOOR_Y).Layers(DumbWaiterShaft);
        Piece cabin = lift.Thing("Cabin", 0, LOWER_HATCH);
        cabin.Put(DumbWaiterRope, 0, -140).Scaled(1, 3);
        Holder inside = cabin.Layers(DumbWaiterCabinBack).Container(0, -9, width: 116).Capacity(3);
        inside.Add<SocketOnHoverParentDraggable>().keyTags = [Crockery.Plates, Crockery.Cups, _passengers];
        inside.Toy(CuddlyToys.TeddyBear).OfKind(_passengers);
        inside.HidingPlace(0, 0).ForBabies();
        cabin.Put(DumbWaiterCabinFront);
        lift.Put(DumbWaiterFront);
        lift.TouchArea(0, -274, 202, 548).Pressed().Swings(cabin, degrees: 2).Sounds(Sounds.Tap.Rattle);

        Switch up = lift.Switch().Moves(cabin, 0, UPPER_HATCH - LOWER_HATCH, RIDE_SECONDS);
        lift.Button(DumbWaiterButtonUp, DumbWaiterButtonUpPressed, -34, -60).TurnsOn(up).Sounds(Sounds.Toy.WhistleUp)
            .After(ARRIVES_AFTER).Sounds(Sounds.Kitchen.Ding);
        lift.Button(DumbWaiterButtonDown, DumbWaiterButtonDownPressed, 34, -60).TurnsOff(up).Sounds(Sounds.Toy.WhistleDown)
            .After(ARRIVES_AFTER).Sounds(Sounds.Kitchen.Ding);
    }
}
