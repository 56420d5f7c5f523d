namespace Play;

/// <summary>What has wheels, and is no larger than who would push it, goes along under a finger with all that is on it.</summary>
public class WheelsTests : PlaceTest
{
    [Theory]
    [InlineData("Garden", "Pedal car", "Lotte")]
    [InlineData("Garden", "Pedal car", "Grandpa")]
    [InlineData("Garden", "Wheelbarrow", "Grandpa")]
    [InlineData("Street", "Scooter", "Jin")]
    [InlineData("Playground", "kick-scooter", "Finn")]
    [InlineData("Shop", "Trolley", "Mabel")]
    [InlineData("Station", "Luggage trolley", "Magda")]
    [InlineData("Cafe", "Cake trolley", "Bartosz")]
    [InlineData("Salon", "Trolley", null)]
    public void It_takes_its_rider_and_its_load_along(string place, string name, string? rider)
    {
        Enter(place);
        Draggable carriage = Toy(name);
        if (rider is not null)
        {
            Socket seat = carriage.GetComponentsBelow<Socket>().First(socket => socket.Name is "Seat" or "Standing place");
            foreach (SocketHandlerBase other in seat.Elements.ToList()) Object.DestroyNow(other.GameObject);
            Carry(Toy(rider), seat);
            Assert.True(Toy(rider).IsChildOf(carriage), $"{Reach.NameOf(Toy(rider))} does not sit in it.");
        }
        string[] load = LoadOf(carriage);
        Assert.NotEmpty(load);

        float x = carriage.Transform.X;
        Carry(carriage, carriage.Transform.PositionXY + new Vector2(-2, 0));
        Assert.True(x - carriage.Transform.X > 1.5f);
        Assert.Equal(load, LoadOf(carriage));
        LeaveAndComeBack();
        Assert.Equal(load, LoadOf(Toy(name)));
    }

    private static string[] LoadOf(Draggable carriage) =>
        [.. carriage.GetComponentsBelow<Draggable>().Where(it => it != carriage).Select(it => it.Name).Order()];
}
