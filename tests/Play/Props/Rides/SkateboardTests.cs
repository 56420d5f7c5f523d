using Content;
using Content.Rides;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// A skateboard and a kick scooter. Both roll on for a while where a finger puts them down, with a person or a teddy bear on them. People
/// can hold them in their hands, but only while nobody stands on them.
/// </summary>
public class SkateboardTests() : PropTest(FurnishRoom)
{
    private static Draggable Skateboard => Toy("Skateboard");

    private static Socket Deck => Skateboard.GetComponentBelow<Socket>()!;

    /// <summary>Whether a person can take the skateboard in a hand.</summary>
    private static bool FitsIntoHand =>
        Skateboard.GetComponent<SocketHandlerBase>()!.HasTag(SocketTagValues.CHARACTER_HAND_LEFT)?.enabled ?? false;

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
        Carry(Toy("Remy"), Deck);
        Assert.True(Person("Remy").Transform.IsChildOf(Skateboard.Transform));
        LeaveAndComeBack();
        Assert.False(FitsIntoHand);

        float startX = Skateboard.Transform.X;
        Carry(Skateboard, 500, 700);
        Assert.NotEqual(startX, Person("Remy").Transform.X, tolerance: 0.5f);

        Carry(Toy("Remy"), 900, 720); // off the skateboard
        Assert.True(FitsIntoHand);
    }

    [Theory, InlineData("Skateboard"), InlineData("kick-scooter")]
    public void Whoever_is_held_by_the_belly_over_it_gets_on(string board)
    {
        // The middle of Remy is held over the middle of the board, while his pivot is elsewhere.
        Draggable remy = Toy("Remy");
        Vector2 fromBellyToPivot = remy.Transform.PositionXY - remy.draggableCollider.Bounds.Center.XY();
        Carry(remy, Toy(board).draggableCollider.Bounds.Center.XY() + fromBellyToPivot);
        Assert.True(remy.IsChildOf(Toy(board)));
    }

    [Fact]
    public void A_teddy_rides_on_it_too()
    {
        Carry(Toy("teddy-bear"), Deck);
        Assert.True(Toy("teddy-bear").IsChildOf(Skateboard));
    }

    [Fact]
    public void One_whose_rider_was_fetched_from_elsewhere_goes_into_a_hand_again()
    {
        PlaceDefinition testRoom = Here;
        Carry(Toy("Remy"), Deck);

        // Takes him out of the saved test room into the living room, as props do that call people.
        Enter(LivingRoom.Definition);
        GameObject remy = Rooms.CurrentRoom!.RoomSaver.LoadCharacter(Cast.Remy.Tag)!;
        Scenes.Move(remy, SaveScene);

        Enter(testRoom);
        Assert.Empty(Skateboard.GetComponentsBelow<CharacterController>());
        Assert.True(FitsIntoHand);
    }
}
