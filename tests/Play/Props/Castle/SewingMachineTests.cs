using Content;
using Content.Castle;

namespace Play;

/// <summary>Tests of a machine that sews a doll out of one fabric and one roll of thread.</summary>
public class SewingMachineTests() : PropTest(FurnishRoom)
{
    private static Socket Cloth => Part<Socket>("Sewing machine/Cloth");

    private static Socket Pin => Part<Socket>("Sewing machine/Machine/Pin");

    private static Socket Done => Part<Socket>("Sewing machine/Done");

    private static string? SewnDoll => Done.GetComponentBelow<Draggable>()?.Name;

    private static void FurnishRoom(Stage room)
    {
        room.AddSewingMachine(400, 640);
        room.AddToy(Icons.RedApple, Stuff.Food, 700, 720, height: 34).Named("apple");
        room.AddToy(Icons.Key, Stuff.Metal, 800, 720, height: 34).Named("key");
        for (int i = 0; i < 4; i++)
        {
            room.AddGroup("Bales", 700 + i * 140, 600).AddShelf(-60, 60, 0).AddToy(SewingMachines.Fabric(i));
            room.AddGroup("Rolls", 700 + i * 140, 400).AddShelf(-60, 60, 0).AddToy(SewingMachines.Roll(i));
        }
    }

    [Theory]
    [InlineData("fabric-hearts", "roll-green", "doll-hearts-green(Clone)")]
    [InlineData("fabric-dots", "roll-yellow", "doll-dots-yellow(Clone)")]
    public void Each_fabric_and_thread_make_their_own_doll(string fabric, string roll, string doll)
    {
        Carry(Toy(fabric), Cloth);
        Hold(Toy(roll), Pin.Transform.PositionXY).Up();
        WaitSeconds(2);
        Assert.Null(SewnDoll);
        WaitSeconds(2);
        Assert.Equal(doll, SewnDoll);

        Carry(Toy(doll), 1200, 700);
        WaitSeconds(60); // fabric and thread grow back meanwhile
        Carry(Toy(roll), Pin);
        Carry(Toy(fabric), Cloth);
        WaitSeconds(4);
        Assert.Equal(2, All<Draggable>().Count(made => made.Name == doll));
    }

    [Fact]
    public void Another_fabric_has_to_wait_until_the_doll_is_done()
    {
        Carry(Toy("fabric-hearts"), Cloth);
        Hold(Toy("roll-green"), Pin.Transform.PositionXY).Up();
        WaitSeconds(1);
        Carry(Toy("fabric-dots"), Cloth);
        Assert.True(Cloth.IsHoldingMe(Toy("fabric-hearts").GameObject));
        WaitSeconds(4);
        Carry(Toy("fabric-dots"), Cloth);
        Assert.True(Cloth.IsHoldingMe(Toy("fabric-dots").GameObject));
    }

    [Fact]
    public void Its_table_holds_other_things_as_well_on_top_and_in_the_drawer()
    {
        Tap("Sewing machine/Drawer/sewing-drawer-closed");
        WaitSeconds(1);
        Carry(Toy("apple"), Part<Socket>("Drawer/Inside"));
        Carry(Toy("key"), 230, 500);
        Assert.Equal("Inside", Toy("apple").Transform.Parent!.Name);
        Assert.Equal("Shelf", Toy("key").Transform.Parent!.Name);
    }

    [Fact]
    public void Left_at_work_it_has_sewn_the_doll_and_works_on()
    {
        Carry(Toy("fabric-stars"), Cloth);
        Hold(Toy("roll-blue"), Pin.Transform.PositionXY).Up();
        WaitSeconds(1);
        LeaveAndComeBack();
        Assert.Equal("doll-stars-blue(Clone)", SewnDoll);
        Assert.Equal(0, Cloth.Count);
        Assert.Equal(0, Pin.Count);
        Assert.Equal(0, CountPlaying(Sounds.Workshop.Sewing));

        WaitSeconds(60);
        Carry(Toy("fabric-stripes"), Cloth);
        Carry(Toy("roll-blue"), Pin);
        WaitSeconds(4);
        Assert.Equal("doll-stripes-blue(Clone)", SewnDoll); // the first doll has made room for this one
        Carry(Toy("doll-stripes-blue(Clone)"), 1200, 700);
        Assert.Null(SewnDoll);
    }
}
