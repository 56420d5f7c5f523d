using Content;
using Content.Animals;
using Content.Household;

namespace Play;

public class DogCornerTests() : PropTest(FurnishRoom)
{
    private static List<Draggable> Droppings =>
        All<Draggable>(includeInactive: true).FindAll(thing => thing.Name.StartsWith("dropping"));

    private static void FurnishRoom(Stage room)
    {
        room.AddDogCorner((300, 700), (500, 720), (700, 700));
        room.AddPedalBin(1100, 640);
    }

    [Fact]
    public void One_dropping_a_day_lies_there_until_it_is_binned()
    {
        LeaveAndComeBack();
        Assert.Single(Droppings);
        Clock.LocalNow += TimeSpan.FromDays(1);
        LeaveAndComeBack();

        Carry(Assert.Single(Droppings), Part<Socket>("Bin/Inside"));
        WaitSeconds(40);
        Assert.Empty(Droppings);
        LeaveAndComeBack();
        Assert.Empty(Droppings);
        Clock.LocalNow += TimeSpan.FromDays(1);
        LeaveAndComeBack();
        Assert.Single(Droppings);
    }
}
