using Content;
using Content.Vehicles;

namespace Play.Vehicles;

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

    [Theory, InlineData(0, Side.Left), InlineData(1, Side.Right)]
    public void A_baby_rides_on_the_arm_between_the_seats_and_not_held_through_the_glass(int row, Side inner)
    {
        Socket seat = Part<Transform>("Car").GetComponentsBelow<Socket>().FindAll(socket => socket.Name == "Seat")[row];
        Draggable mother = Toy(Cast.Neighbour.Name);
        var arms = Person(mother.Name).socketData;
        Carry(mother, seat);
        WaitSeconds(2);
        Assert.True(seat.IsHoldingMe(mother.GameObject));
        Assert.True((inner == Side.Left ? arms.handLeft : arms.handRight)!.IsHoldingMe(Toy("Lulu").GameObject));
    }
}
