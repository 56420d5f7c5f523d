using Content;
using Content.Vehicles;

namespace Play.Vehicles;

/// <summary>
/// The seats of a car. A passenger holds nothing in the hand beside the window, where it would stick out through the glass. So a baby on
/// that arm goes to the other one.
/// </summary>
public class CabSeatTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Piece car = room.AddFurniture("Car", 500, 650, shadowRadius: 216).Layers(Pictures.Street.CarBack);
        Piece cabin = car.AddPassengerCabin();
        cabin.AddCabSeat(-94, outer: Side.Right);
        cabin.AddCabSeat(52, outer: Side.Left);
        room.AddPerson(Cast.Neighbour, 1000, 700).Carries(Cast.Lulu, Side.Right);
    }

    /// <param name="seatIndex">The index of the seat, from the left.</param>
    /// <param name="inner">The side of the passenger that is towards the middle of the car. People face us.</param>
    [Theory, InlineData(0, Side.Left), InlineData(1, Side.Right)]
    public void A_baby_rides_on_the_arm_between_the_seats_and_not_held_through_the_glass(int seatIndex, Side inner)
    {
        Socket seat = Part<Transform>("Car").GetComponentsBelow<Socket>().FindAll(socket => socket.Name == "Seat")[seatIndex];
        Draggable mother = Toy(Cast.Neighbour.Name);
        var sockets = Person(mother.Name).socketData;
        Socket innerHand = (inner == Side.Left ? sockets.handLeft : sockets.handRight)!;

        Carry(mother, seat);
        WaitSeconds(2); // until she sits, and has changed arms

        Assert.True(seat.IsHoldingMe(mother.GameObject));
        Assert.True(innerHand.IsHoldingMe(Toy("Lulu").GameObject));
    }
}
