using Content;
using Content.Vehicles;

namespace Play.Vehicles;

public class CabSeatTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        Piece car = room.Stand("Car", 500, 650, shadow: 216).Layers(Pictures.Street.CarBack), cabin = car.Cabin();
        cabin.CabSeat(-94, outer: Side.Right);
        cabin.CabSeat(52, outer: Side.Left);
        room.Person(Cast.Neighbour, 1000, 700).Carries(Cast.Lulu, Side.Right);
    }

    [Theory, InlineData(0, false), InlineData(1, true)]
    public void A_baby_rides_on_the_arm_between_the_seats_but_is_put_down_rather_than_held_through_the_glass(int row, bool rides)
    {
        Socket seat = Part<Transform>("Car").GetComponentsBelow<Socket>().FindAll(socket => socket.Name == "Seat")[row];
        Draggable mother = Toy(Cast.Neighbour.Name), baby = Toy("Lulu");
        Carry(mother, seat);
        Pass(2);
        Assert.True(seat.IsHoldingMe(mother.GameObject));
        Assert.Equal(rides, seat.GetComponentsBelow<Draggable>().Contains(baby));
        Assert.True(rides || baby.GetLowestPoint < Part<Transform>("Car").Y);
    }
}
