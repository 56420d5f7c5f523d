using Content;
using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

/// <summary>Tests the sleigh that lands in the street with a bag full of toys.</summary>
public class SleighTests : VehicleTest
{
    /// <summary>Where the sleigh lands in the street, in units.</summary>
    private const float LANDING_X = SantaVehicleTask._middleOfTheScreen;

    [Theory, InlineData(true), InlineData(false)]
    public void What_the_child_put_into_its_bag_stays_in_the_street(bool childLeaves)
    {
        SantaVehicleTask sleigh = CallSleigh();
        string name = PutAnyToyInto(sleigh.bagSocket).Name;
        if (childLeaves) LeaveAndComeBack();
        else SendAway(sleigh);

        Draggable toy = Toy(name);
        Assert.Equal(SaveScene, toy.GameObject.Scene);
        Assert.InRange(toy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
    }

    [Fact]
    public void Whoever_stands_where_it_lands_is_seen_beside_it()
    {
        Draggable neighbour = Toy("Neighbour");
        Carry(neighbour, new Vector2(LANDING_X, 1.8f)); // on the pavement, before the fountain
        CallSleigh();
        WaitSeconds(2);
        Assert.NotNull(Reach.FindTouchableSpot(neighbour));
        Assert.InRange(neighbour.GetLowestPoint, 1, 1.4f); // still on the pavement
        Assert.True(MathF.Abs(neighbour.Transform.X - LANDING_X) > 1.5f, Reach.NameOf(neighbour));
    }

    [Fact]
    public void Paused_while_it_lands_it_stands_in_the_street_even_if_it_is_to_make_way()
    {
        var sleigh = (SantaVehicleTask)Phone.StartTask(Sleighs.Task.Id, "")!;
        WaitUntil(() => sleigh.currentSantaVehicleState == SantaVehicleTask.SantaVehicleStates.GoingDown);
        sleigh.Execute(gameId: 0); // as the phone does when another vehicle is to come
        PauseAndResume();
        Assert.Equal(SantaVehicleTask.SantaVehicleStates.Landed, sleigh.currentSantaVehicleState);
    }

    [Fact]
    public void It_flies_out_of_view_before_the_camera_returns_to_the_street()
    {
        SantaVehicleTask sleigh = CallSleigh();
        sleigh.LeaveScene();
        WaitUntil(() => sleigh.currentSantaVehicleState == SantaVehicleTask.SantaVehicleStates.CameraGoingDown);
        Assert.True(sleigh.Transform.X > sleigh.FinalPosition);
    }

    [Fact]
    public void Toys_taken_out_of_its_bag_come_again_but_for_those_that_still_lie_in_the_street()
    {
        Draggable[] toys = CallSleighAndListBag();
        string[] names = [.. toys.Select(toy => toy.Name)];

        // The first toy is put down in the street. The second one is gone, as if it were in somebody's house.
        Carry(toys[0], toys[0].Transform.PositionXY - new Vector2(5, 1));
        Object.DestroyNow(toys[1].GameObject);
        LeaveAndComeBack();

        string[] allButTheFirst = names[1..];
        Assert.Equal(allButTheFirst.Order(), CallSleighAndListBag().Select(toy => toy.Name).Order());
    }

    [Fact]
    public void A_toy_that_was_carried_out_of_its_bag_into_another_place_comes_as_another()
    {
        Draggable toy = CallSleighAndListBag().First();
        int taken = IdentifierOf(toy);
        Rooms.CurrentRoom!.RoomSaver.MoveGameObjectToRoom(toy.GameObject, LivingRoom.Definition.Value); // as a door does
        LeaveAndComeBack();
        Assert.DoesNotContain(taken, CallSleighAndListBag().Select(IdentifierOf)); // a new toy has taken its place

        static int IdentifierOf(Draggable thing) => Rooms.AssetDatabase.GetIdentifier(thing.GameObject.InstanceId);
    }

    /// <summary>Puts the first toy of the street that fits into a socket there.</summary>
    private static Draggable PutAnyToyInto(Socket socket)
    {
        foreach (Draggable toy in All<Draggable>())
        {
            if (socket.TryToReceive(toy.GetComponent<SocketHandlerBase>())) return toy;
        }
        throw new InvalidOperationException($"No toy fits into {socket.Name}.");
    }

    private SantaVehicleTask CallSleigh() => (SantaVehicleTask)Call(Sleighs.Task.Id);

    private Draggable[] CallSleighAndListBag() => [.. CallSleigh().bagSocket.GetComponentsBelow<Draggable>()];
}
