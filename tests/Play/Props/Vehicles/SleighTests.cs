using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

public class SleighTests : VehicleTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void What_the_child_put_into_its_bag_stays_in_the_street(bool isLeft)
    {
        var sleigh = (SantaVehicleTask)Call(Sleighs.Called.Id);
        Draggable toy = All<Draggable>().First(it => sleigh.bagSocket.TryToReceive(it.GetComponent<SocketHandlerBase>()));
        string name = toy.Name;
        if (isLeft) LeaveAndComeBack();
        else SendAway(sleigh);

        toy = Toy(name);
        Assert.Equal(SaveScene, toy.GameObject.Scene);
        Assert.InRange(toy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
    }
}
