using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Kitchen;

namespace Content.Ways;

/// <summary>
/// A dumb waiter: a little lift in the wall, with two hatches above each other. Two buttons move its cabin up and down. Plates, cups and
/// the teddy bear already ride along while a finger still holds them over the cabin.
/// </summary>
public static class DumbWaiters
{
    // Pixels from the floor line to the cabin's floor. Negative numbers are above the line.
    private const float LOWER_HATCH_Y = -150;
    private const float UPPER_HATCH_Y = -388;

    private const float RIDE_SECONDS = 2.2f;
    private const float BELL_DELAY = RIDE_SECONDS / 2; // seconds after the button was pressed

    /// <summary>The kind of the teddy bear that belongs to the lift.</summary>
    private static readonly Asset<KeyTag> _passengers = Tags.DefineKind("Passenger");

    public static void AddDumbWaiter(this Stage room, float x)
    {
        Piece lift = room.AddGroup("Dumb waiter", x, Board.FLOOR_Y).Layers(DumbWaiterShaft);
        Piece cabin = lift.AddGroup("Cabin", 0, LOWER_HATCH_Y);
        cabin.Put(DumbWaiterRope, 0, -140).Scaled(1, 3); // three times as long as its picture
        Holder inside = cabin.Layers(DumbWaiterCabinBack).AddContainer(0, -9, width: 116).Capacity(3);

        // These kinds of things ride along while a finger still holds them over the cabin.
        inside.Add<SocketOnHoverParentDraggable>().keyTags = [Crockery.Plates, Crockery.Cups, _passengers];
        inside.AddToy(CuddlyToys.TeddyBear).OfKind(_passengers);
        inside.AddHidingPlaceAmongThings(0, 0).ForBabies();
        cabin.Put(DumbWaiterCabinFront);
        lift.Put(DumbWaiterFront);
        lift.TouchArea(0, -274, width: 202, height: 548).Pressed().Swings(cabin, degrees: 2).Sounds(Sounds.Tap.Rattle);

        Switch up = lift.AddSwitch().Moves(cabin, 0, UPPER_HATCH_Y - LOWER_HATCH_Y, RIDE_SECONDS);
        lift.AddButton(DumbWaiterButtonUp, DumbWaiterButtonUpPressed, -34, -60).TurnsOn(up).Sounds(Sounds.Toy.WhistleUp)
            .After(BELL_DELAY).Sounds(Sounds.Kitchen.Ding);
        lift.AddButton(DumbWaiterButtonDown, DumbWaiterButtonDownPressed, 34, -60).TurnsOff(up).Sounds(Sounds.Toy.WhistleDown)
            .After(BELL_DELAY).Sounds(Sounds.Kitchen.Ding);
    }
}
