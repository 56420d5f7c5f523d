using Content;
using Content.Rides;
using Content.Toys;
using Framework.Extensions;

namespace Play;

public class SkateboardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSkateboard(683, 720);
        room.AddKickScooter(900, 720);
        room.AddPerson(Cast.Remy, 200, 720);
        room.AddToy(CuddlyToys.TeddyBear, 400, 720);
        room.AddFurniture("Shelf", 1100, 640).AddShelf(-100, 100, 0);
    }

    [Fact]
    public void It_rolls_on_with_its_rider_and_only_an_empty_one_goes_into_a_hand()
    {
        Socket deck = Toy("Skateboard").GetComponentBelow<Socket>()!;
        Carry(Toy("Remy"), deck);
        Assert.True(Person("Remy").Transform.IsChildOf(Toy("Skateboard").Transform));
        LeaveAndComeBack();
        SocketHandlerBase board = Toy("Skateboard").GetComponent<SocketHandlerBase>()!;
        Assert.False(board.HasTag(SocketTagValues.CHARACTER_HAND_LEFT)?.enabled ?? false);

        float x = Toy("Skateboard").Transform.X;
        Carry(Toy("Skateboard"), 500, 700);
        Assert.NotEqual(x, Person("Remy").Transform.X, tolerance: 0.5f);

        Carry(Toy("Remy"), 900, 720);
        Assert.True(board.HasTag(SocketTagValues.CHARACTER_HAND_LEFT)?.enabled);
    }

    [Theory, InlineData("Skateboard"), InlineData("kick-scooter")]
    public void Whoever_is_held_by_the_belly_over_it_gets_on(string board)
    {
        Draggable remy = Toy("Remy");
        Vector2 over = Toy(board).draggableCollider.Bounds.Center.XY();
        Carry(remy, over + remy.Transform.PositionXY - remy.draggableCollider.Bounds.Center.XY());
        Assert.True(remy.IsChildOf(Toy(board)));
    }

    [Fact]
    public void A_teddy_rides_on_it_too()
    {
        Carry(Toy("teddy-bear"), Toy("Skateboard").GetComponentBelow<Socket>()!);
        Assert.True(Toy("teddy-bear").IsChildOf(Toy("Skateboard")));
    }

    [Fact]
    public void One_whose_rider_was_fetched_from_elsewhere_goes_into_a_hand_again()
    {
        PlaceDefinition bench = Here;
        Carry(Toy("Remy"), Toy("Skateboard").GetComponentBelow<Socket>()!);
        Enter(LivingRoom.Definition);
        GameObject remy = Rooms.CurrentRoom!.RoomSaver.LoadCharacter(Cast.Remy.Tag)!;
        Scenes.Move(remy, SaveScene);

        Enter(bench);
        Assert.Empty(Toy("Skateboard").GetComponentsBelow<CharacterController>());
        Assert.True(Toy("Skateboard").GetComponent<SocketHandlerBase>()!.HasTag(SocketTagValues.CHARACTER_HAND_LEFT)?.enabled);
    }
}
