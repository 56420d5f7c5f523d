using Content;
using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

public class SleighTests : VehicleTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void What_the_child_put_into_its_bag_stays_in_the_street(bool isLeft)
    {
        var sleigh = (SantaVehicleTask)Call(Sleighs.Task.Id);
        Draggable toy = All<Draggable>().First(it => sleigh.bagSocket.TryToReceive(it.GetComponent<SocketHandlerBase>()));
        string name = toy.Name;
        if (isLeft) LeaveAndComeBack();
        else SendAway(sleigh);

        toy = Toy(name);
        Assert.Equal(SaveScene, toy.GameObject.Scene);
        Assert.InRange(toy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
    }

    [Fact]
    public void Whoever_stands_where_it_lands_is_seen_beside_it()
    {
        Draggable neighbour = Toy("Neighbour");
        Carry(neighbour, new Vector2(SantaVehicleTask._middleOfTheScreen, 1.8f)); // before the fountain
        Call(Sleighs.Task.Id);
        WaitSeconds(2);
        Assert.NotNull(Reach.FindTouchableSpot(neighbour));
        Assert.InRange(neighbour.GetLowestPoint, 1, 1.4f);
        Assert.True(MathF.Abs(neighbour.Transform.X - SantaVehicleTask._middleOfTheScreen) > 1.5f, Reach.NameOf(neighbour));
    }

    [Fact]
    public void Toys_taken_out_of_its_bag_come_again_but_for_those_that_still_lie_in_the_street()
    {
        Draggable[] toys = Bag();
        string[] full = [.. toys.Select(toy => toy.Name)];
        Carry(toys[0], toys[0].Transform.PositionXY - new Vector2(5, 1));
        Object.DestroyNow(toys[1].GameObject); // as if it were in somebody's house
        LeaveAndComeBack();
        Assert.Equal(full[1..].Order(), Bag().Select(toy => toy.Name).Order());
    }

    [Fact]
    public void A_toy_that_was_carried_out_of_its_bag_into_another_place_comes_as_another()
    {
        Draggable toy = Bag().First();
        int taken = IdentifierOf(toy);
        Rooms.CurrentRoom!.RoomSaver.MoveGameObjectToRoom(toy.GameObject, LivingRoom.Definition.Value);
        LeaveAndComeBack();
        Assert.DoesNotContain(taken, Bag().Select(IdentifierOf));

        static int IdentifierOf(Draggable thing) => Rooms.AssetDatabase.GetIdentifier(thing.GameObject.InstanceId);
    }

    // What a sleigh brings that is called now.
    private Draggable[] Bag() => [.. ((SantaVehicleTask)Call(Sleighs.Task.Id)).bagSocket.GetComponentsBelow<Draggable>()];
}
