using Content;
using Content.Household;
using Content.Toys;

namespace Play;

public class ToiletTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToilet(683, 640);
        room.AddPerson(Cast.Kofi, 300, 740);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 1000, 720, height: 70).Draggable.respawnInterval = 3;
        room.AddToy(CuddlyToys.Penguin, 1130, 720);
    }

    [Fact]
    public void Whoever_is_sat_on_it_shut_lifts_its_lid_and_stays()
    {
        Tap("Toilet/Open");

        Carry(Toy("Kofi"), Part<Socket>("Toilet/Seat"));
        LeaveAndComeBack();

        Assert.True(IsShown("Toilet/Open"));
        Assert.True(Part<Socket>("Toilet/Seat").IsHoldingMe(Toy("Kofi").GameObject));
    }

    [Fact]
    public void A_doll_sits_on_it_as_people_do()
    {
        Draggable penguin = Toy("penguin");
        Carry(penguin, Part<Socket>("Toilet/Seat"));
        Assert.True(Part<Socket>("Toilet/Seat").IsHoldingMe(penguin.GameObject));
    }

    [Fact]
    public void What_is_flushed_grows_back_though_the_lid_is_shut_at_once()
    {
        Hold(Toy("teddy-bear"), Part<Transform>("Toilet/Open").PositionXY + new Vector2(0, 0.5f)).Up();
        Tap("Toilet/Open");
        Assert.False(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
        WaitUntil(() => Toy("teddy-bear").GameObject.IsActiveInHierarchy, maxSeconds: 6);
    }
}
