using Content;
using Content.Shops;
using Framework.Actions;

namespace Play;

public class AlarmGateTests() : PropTest(FurnishRoom)
{
    private static bool Rings => Part<ActionAudioControl>("Alarm gate/Siren").isOn;

    private static void FurnishRoom(Stage room)
    {
        room.AddAlarmGate(700, 690, cameraX: 900, cameraY: 90);
        room.AddToy(Clothes.Cap.Make().ForSale(), 300, 740);
        room.AddPerson(Cast.Tilly, 1100, 740);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 200, 740, height: 70);
    }

    [Fact]
    public void It_rings_for_what_is_not_paid_also_on_somebodys_head()
    {
        CarryThrough(Toy("teddy-bear"), 1000);
        Assert.False(Rings);

        CarryThrough(Toy("cap"), 950);
        Assert.True(Rings);
        WaitSeconds(5.2f);
        Assert.False(Rings);

        Carry(Toy("cap"), Person("Tilly").socketData.hat!);
        Assert.True(Toy("cap").IsChildOf(Toy("Tilly")));
        CarryThrough(Toy("Tilly"), 300);
        Assert.True(Rings);
        WaitSeconds(5.2f);

        Toy("cap").GetComponent<Framework.Extensions.DataHolderBool>()!.values = [true];
        CarryThrough(Toy("Tilly"), 1100);
        Assert.False(Rings);
    }

    [Fact]
    public void Left_while_it_rings_it_is_silent_at_the_next_visit_and_rings_again()
    {
        CarryThrough(Toy("cap"), 1000);
        LeaveAndComeBack();
        Assert.False(Rings);
        Assert.True(Part<Clickable>("Alarm gate/Siren").clickableCollider.IsEnabled);

        CarryThrough(Toy("cap"), 300);
        Assert.True(Rings);
    }

    [Fact]
    public void What_has_grown_back_is_still_to_be_paid()
    {
        Draggable cap = Toy("cap");
        cap.GetComponent<Framework.Extensions.DataHolderBool>()!.values = [true];
        cap.DestroyMe();
        WaitSeconds(cap.respawnInterval + 1);
        CarryThrough(cap, 1000);
        Assert.True(Rings);
    }

    private void CarryThrough(Draggable thing, float x)
    {
        Hold(thing, Here.Place.Point(700, 600)).MoveTo(Here.Place.Point(x, 700)).Up();
        WaitSeconds(1);
    }
}
